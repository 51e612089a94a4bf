using Kiln;

namespace QuenMark.Utils;

/// <summary>All singletons in the order of their making, so that quitting can end them in that order.</summary>
public static class SingletonCollector
{
    private static readonly HostLocal<List<ISingleton>> Registered = new(static () => []);

    public static List<ISingleton> Singletons => Registered.Value;

    public static void AddSingleton(ISingleton singleton) => Singletons.Add(singleton);

    public static void DeactivateAllSingletons()
    {
        foreach (ISingleton singleton in Singletons.ToArray())
        {
            singleton.Deactivate();
        }
    }

    /// <summary>Empties the list. The exceptions are not released, and not kept either.</summary>
    public static void ReleaseAllSingletons(params ISingleton[] exceptSingletons)
    {
        foreach (ISingleton spared in exceptSingletons)
        {
            Singletons.Remove(spared);
        }
        foreach (ISingleton singleton in Singletons.ToArray())
        {
            singleton.Release();
        }
        Singletons.Clear();
    }
}
