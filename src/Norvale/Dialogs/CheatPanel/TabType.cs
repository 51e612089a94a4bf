/*
 * Names the panel's tabs; an unset TabType field holds None.
 */
namespace Norvale.Dialogs;

public enum TabType
{
    None = 0,
    MainSettings = 1,
    GameSettings = 2,
    GameResources = 3,
    Segmentation = 4,
}
