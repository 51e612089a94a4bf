namespace Norvale.Screens;

/// <summary>The full screens. Final is only a state: the game screen stays while a finished level's dialog is open.</summary>
public enum AppScreenType
{
    None,
    Main,
    Game,
    Final,
}
