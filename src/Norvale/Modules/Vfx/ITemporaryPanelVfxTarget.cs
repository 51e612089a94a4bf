using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>A panel that slides in with its counter while items land on it.</summary>
public interface ITemporaryPanelVfxTarget
{
    bool IsPanelInShowState();

    /// <summary>The middle of a part of it, in the world, as if the panel had come in already.</summary>
    Vector2 FindPlace(Node part);

    /// <param name="onlyAnimation">It only moves, and nobody takes hold of it.</param>
    Tween ShowPanel(bool onlyAnimation);

    /// <summary>Only who holds the panel can hide it.</summary>
    Tween HidePanel(object? caller, bool force, bool onlyAnimation);

    void SetStateController(object? stateController);

    object? GetStateController();
}
