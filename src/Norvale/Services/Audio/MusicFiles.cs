using Kiln;

namespace Norvale.Services.Audio;

/// <summary>The packaged music. It is long, so it is read beside the game, before it is needed.</summary>
internal static class MusicFiles
{
    /// <summary>Null when there is no such track: then its screen is silent.</summary>
    public static Lazy<Clip>? Find(string name)
    {
        PackagedFiles files = Host.Current.Packaged;
        if (!files.HasClip($"Music/{name}"))
        {
            return null;
        }
        Lazy<Clip> clip = new(() => files.LoadClip($"Music/{name}")!);
        Task.Run(() => clip.Value).Forget();
        return clip;
    }

    /// <summary>The tracks "Name0", "Name1" and so on, as far as there are any.</summary>
    public static IReadOnlyList<Lazy<Clip>> FindSeries(string name)
    {
        List<Lazy<Clip>> clips = [];
        while (Find($"{name}{clips.Count}") is { } clip)
        {
            clips.Add(clip);
        }
        return clips;
    }
}
