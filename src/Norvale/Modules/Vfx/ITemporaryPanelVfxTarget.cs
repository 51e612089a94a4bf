using Kiln;

namespace Norvale.Modules;

/// <summary>A panel that slides in with its counter while items land on it.</summary>
public interface ITemporaryPanelVfxTarget
{
    bool IsPanelInShowState();

    /// <param name="onlyAnimation">It is only looked at where it will be.</param>
    Tween ShowPanel(bool onlyAnimation);

    /// <summary>Only who holds the panel can hide it.</summary>
    Tween HidePanel(object? caller, bool force, bool onlyAnimation);

    void SetStateController(object? stateController);

    object? GetStateController();
}
