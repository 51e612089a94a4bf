using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>Makes nodes that nobody sees, for what runs frame by frame, and nodes that sleep until they are needed.</summary>
public static class KilnObjectHelper
{
    public const string CoreDisabledObjectName = "DisabledObjectHelper[DontDelete]";

    private static readonly HostLocal<Node> Sleepers = new(static () =>
    {
        Node sleepers = new() { Name = CoreDisabledObjectName, Active = false };
        Host.Current.Scenes.Kept.Add(sleepers);
        return sleepers;
    });

    /// <summary>Whatever lies in it sleeps, though it is switched on itself.</summary>
    public static Node HiddenCoreObject => Sleepers.Value;

    public static T CreateObject<T>(bool dontDestroyOnLoad = false) where T : Node, new()
    {
        T created = new() { Name = typeof(T).Name };
        Scenes scenes = Host.Current.Scenes;
        (dontDestroyOnLoad ? scenes.Kept : scenes.Active ?? scenes.Kept).Add(created);
        return created;
    }

    /// <summary>What the template makes, switched off before anything in it could come alive.</summary>
    public static T InstantiateDisabled<T>(Func<T> template, Node? parent = null, bool worldPositionStays = false) where T : Node
    {
        T created = template();
        created.Active = false;
        SetParent(created, parent, worldPositionStays);
        return created;
    }

    /// <summary>The same at a place of the world. It keeps that place in its parent, or the numbers of it.</summary>
    public static T InstantiateDisabled<T>(
        Func<T> template, Vector2 worldPosition, float worldRotation, Node? parent = null, bool worldPositionStays = false) where T : Node
    {
        T created = InstantiateDisabled(template);
        (created.WorldPosition, created.Rotation) = (worldPosition, worldRotation);
        SetParent(created, parent, worldPositionStays);
        return created;
    }

    /// <summary>The switch of a node, or of the node that a trait sits on.</summary>
    public static bool GetActiveState(Lifecycle? part) => NodeOf(part)?.Active ?? false;

    public static void SetActiveState(Lifecycle? part, bool state) => NodeOf(part)?.Active = state;

    public static void SetParent(Lifecycle? part, Node? parent, bool worldPositionStays)
    {
        if (NodeOf(part) is not { } node || parent is null)
        {
            return;
        }
        if (worldPositionStays)
        {
            parent.AddInPlace(node);
        }
        else
        {
            parent.Add(node);
        }
    }

    private static Node? NodeOf(Lifecycle? part) => part as Node ?? (part as Trait)?.Node;
}
