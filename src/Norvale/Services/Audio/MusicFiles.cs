using Kiln;

namespace Norvale.Services.Audio;

/// <summary>The paths of the packaged music.</summary>
internal static class MusicFiles
{
    /// <summary>Null when there is no such track: then its screen is silent.</summary>
    public static string? Find(string name)
    {
        string path = $"Music/{name}";
        return Host.Current.Packaged.HasClip(path) ? path : null;
    }

    /// <summary>The tracks "Name0", "Name1" and so on, as far as there are any.</summary>
    public static IReadOnlyList<string> FindSeries(string name)
    {
        List<string> clips = [];
        while (Find($"{name}{clips.Count}") is { } clip)
        {
            clips.Add(clip);
        }
        return clips;
    }
}
