using Kiln;

namespace QuenMark.Utils;

/// <summary>The way out of the game, and two facts about it that any thread may read.</summary>
public static class ApplicationHelper
{
    private static readonly HostLocal<bool> Quitting = new();
    private static readonly HostLocal<string> CachedVersion = new(static () => Host.Current.Device.AppVersion);
    private static readonly HostLocal<string> CachedFolder = new(static () => Host.Current.PersistentFolder);

    /// <summary>Whoever hears of a pause or a lost focus now has nothing to do any more.</summary>
    public static bool IsQuitting => Quitting.Value;

    public static string Version => CachedVersion.Value;

    public static string PersistentDataPath => CachedFolder.Value;

    /// <summary>Once, when the first scene is there.</summary>
    public static void Initialize()
    {
        CacheProperties();
        ReSubscribe();
    }

    public static void CacheProperties()
    {
        CachedVersion.Value = Host.Current.Device.AppVersion;
        CachedFolder.Value = Host.Current.PersistentFolder;
    }

    /// <summary>Moves the cleaning behind everything that now listens for the host to quit.</summary>
    public static void ReSubscribe()
    {
        Host.Current.Quitting -= OnQuitting;
        Host.Current.Quitting += OnQuitting;
    }

    public static void OnQuitting()
    {
        Quitting.Value = true;
        Quit();
    }

    public static void Quit()
    {
        CleanActiveScene();
        if (!IsQuitting)
        {
            Quitting.Value = true;
            Host.Current.Quit();
        }
    }

    public static void CleanActiveScene()
    {
        Tween.KillAll();
        foreach (Node root in ActiveRoots())
        {
            root.Active = false;
        }
        SingletonCollector.DeactivateAllSingletons();
        SingletonCollector.ReleaseAllSingletons();
        foreach (Node root in ActiveRoots())
        {
            root.Destroy();
        }
    }

    private static Node[] ActiveRoots() => Host.Current.Scenes.Active?.Children.ToArray() ?? [];
}
