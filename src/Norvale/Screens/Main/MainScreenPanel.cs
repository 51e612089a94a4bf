/*
 * Names the panels of the main screen, with None as the default value.
 */
namespace Norvale.Screens;

public enum MainScreenPanel
{
    None,
    MainMenu,
}
