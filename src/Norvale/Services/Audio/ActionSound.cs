using Kiln;
using Newtonsoft.Json;

namespace Norvale.Services.Audio;

/// <summary>What one kind of sound plays.</summary>
/// <param name="Clips">Names of the files in "Sounds". With several, callers may ask for one by its index.</param>
/// <param name="OutsideIndex">What an index past the last clip means.</param>
public sealed record ActionSound(string[] Clips, OutsideArrayClipSelectionStrategy OutsideIndex)
{
    /// <summary>The packaged table. A kind that it does not list is silent.</summary>
    public static Dictionary<AudioActionType, ActionSound> LoadAll() =>
        Host.Current.Packaged.ReadText("Sounds/Actions") is { } table
            ? JsonConvert.DeserializeObject<Dictionary<AudioActionType, ActionSound>>(table)!
            : [];

    public BaseAudioActionController Make(AudioActionType action, SoundSource source)
    {
        Clip[] clips = [.. Clips.Select(Load)];
        if (clips.Length > 1)
        {
            return new VariantAudioActionController(action, source, clips, OutsideIndex);
        }
        source.Clip = clips[0];
        return new BaseAudioActionController(action, source);
    }

    private static Clip Load(string name) =>
        Host.Current.Packaged.LoadClip($"Sounds/{name}") ?? throw new FileNotFoundException($"The sound {name} is not packaged.");
}
