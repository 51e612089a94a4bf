using Kiln;
using Newtonsoft.Json;

namespace Norvale.Services.Audio;

/// <summary>What one kind of sound plays.</summary>
/// <param name="Clips">Names of the files in "Sounds". With several, callers may ask for one by its index.</param>
/// <param name="OutsideIndex">What an index past the last clip means.</param>
public sealed record ActionSound(string[] Clips, OutsideArrayClipSelectionStrategy OutsideIndex)
{
    private Clip[] _clips = [];

    /// <summary>The packaged table with its clips, most of which nobody hears for hours. A kind that it does not list is silent.</summary>
    public static Dictionary<AudioActionType, ActionSound> LoadAll(PackagedFiles files)
    {
        if (files.ReadText("Sounds/Actions") is not { } table)
        {
            return [];
        }
        Dictionary<AudioActionType, ActionSound> sounds = JsonConvert.DeserializeObject<Dictionary<AudioActionType, ActionSound>>(table)!;
        foreach (ActionSound sound in sounds.Values)
        {
            sound._clips = [.. sound.Clips.Select(name => Find(files, name))];
        }
        return sounds;
    }

    public BaseAudioActionController Make(AudioActionType action, SoundSource source)
    {
        if (_clips.Length > 1)
        {
            return new VariantAudioActionController(action, source, _clips, OutsideIndex);
        }
        source.Clip = _clips[0];
        return new BaseAudioActionController(action, source);
    }

    private static Clip Find(PackagedFiles files, string name) =>
        files.FindClip($"Sounds/{name}") ?? throw new FileNotFoundException($"The sound {name} is not packaged.");
}
