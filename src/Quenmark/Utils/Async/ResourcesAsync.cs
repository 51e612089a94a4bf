using Kiln;

namespace QuenMark.Utils;

public static class ResourcesAsync
{
    /// <summary>Loads a text, a picture or a sound that ships with the game. Null when there is none of that kind.</summary>
    public static async Task<T?> LoadAsync<T>(string path) where T : class
    {
        PackagedFiles packaged = Host.Current.Packaged;
        Func<string, object?> load =
            typeof(T) == typeof(string) ? packaged.ReadText
            : typeof(T).IsAssignableTo(typeof(Clip)) ? packaged.LoadClip
            : packaged.LoadArt;
        return await Host.Current.Background.Run(() => load(path)) as T;
    }
}
