/*
 * Renders the effects of the five sound lists into one folder, with a JSON table from action to
 * file names. The public Write empties the folder, builds the table, renders the effects in
 * parallel and writes the table last. Each sketch becomes a tape, is brought to the level of its
 * weight and is then encoded.
 */
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Norvale.Services.Audio;

namespace Norvale.Content.Sounds.Effects;

/// <summary>Writes the effects, and the table that tells what plays them.</summary>
public static class EffectFiles
{
    public static IReadOnlyList<Effect> Effects { get; } =
        [.. WordSounds.All, .. HintSounds.All, .. RewardSounds.All, .. ScreenSounds.All, .. EventSounds.All];

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        // An effect that grows from one variant to two changes from "tap" to "tap-1" and "tap-2";
        // without this the old file would stay.
        foreach (string old in Directory.EnumerateFiles(folder))
        {
            File.Delete(old);
        }
        Dictionary<AudioActionType, ActionSound> table = [];
        foreach (Effect effect in Effects)
        {
            ActionSound sound = new([.. effect.Files], OutsideArrayClipSelectionStrategy.SelectLastIndex);
            foreach (AudioActionType action in effect.Actions)
            {
                // Add throws on a second entry, so an action can belong to one effect only.
                table.Add(action, sound);
            }
        }
        Effects.AsParallel().ForAll(effect => Write(folder, effect));
        JsonSerializerSettings settings = new() { Formatting = Formatting.Indented, Converters = { new StringEnumConverter() } };
        File.WriteAllText(Path.Combine(folder, "Actions.json"), JsonConvert.SerializeObject(table.OrderBy(static entry => entry.Key).ToDictionary(), settings) + "\n");
    }

    private static void Write(string folder, Effect effect)
    {
        foreach ((string name, Sketch sketch) in effect.Files.Zip(effect.Variants))
        {
            Write(Path.Combine(folder, name), sketch, effect.Weight);
        }
    }

    private static void Write(string path, Sketch sketch, Weight weight)
    {
        Tape tape = sketch.Finish();
        // The gap in decibels becomes a factor: a Touch at -22 whose tape measures -16 is
        // multiplied by 10^(-6/20), about 0.5.
        tape.Amplify(Math.Pow(10, (Level(weight) - Loudness.OfPeak(tape)) / 20)).EndSoftly(0.12);
        if (weight == Weight.Feast)
        {
            File.WriteAllBytes(path + ".opus", OpusWriter.Write(tape.Interleave(), 2)); // long, and wide like the music
        }
        else
        {
            // Mixed to one channel at half the rate, so the header has to state half the rate too.
            File.WriteAllBytes(path + ".wav", WavWriter.Write(HalfRate.Of(tape.Mix()), 1, Tape.Rate / 2));
        }
    }

    /// <summary>In decibels.</summary>
    private static double Level(Weight weight) => weight switch
    {
        Weight.Breath => -28,
        Weight.Tap => -26,
        Weight.Touch => -22,
        Weight.News => -20,
        _ => -18,
    };
}
