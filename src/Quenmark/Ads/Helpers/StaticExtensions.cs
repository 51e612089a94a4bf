using Kiln;

namespace Helpers;

public static class StaticExtensions
{
    /// <summary>Gives a node a life of its own: it stays while scenes come and go.</summary>
    public static T CreateEntity<T>(this T component) where T : Node
    {
        Host.Current.Scenes.Kept.Add(component);
        return component;
    }
}
