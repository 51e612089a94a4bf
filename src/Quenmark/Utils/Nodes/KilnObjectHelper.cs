using Kiln;

namespace QuenMark.Utils;

/// <summary>Makes nodes that nobody sees, for what runs frame by frame, and nodes that sleep until they are needed.</summary>
public static class KilnObjectHelper
{
    public static T CreateObject<T>(bool dontDestroyOnLoad = false) where T : Node, new()
    {
        T created = new() { Name = typeof(T).Name };
        Scenes scenes = Host.Current.Scenes;
        (dontDestroyOnLoad ? scenes.Kept : scenes.Active ?? scenes.Kept).Add(created);
        return created;
    }

    /// <summary>What the template makes, switched off before anything in it could come alive.</summary>
    public static T InstantiateDisabled<T>(Func<T> template, Node? parent = null) where T : Node
    {
        T created = template();
        created.Active = false;
        parent?.Add(created);
        return created;
    }
}
