/*
 * Numbers the four sides; ConsoleSettingsModel stores these numbers, so changing them would alter
 * what saved settings mean.
 */
namespace Norvale.Modules;

public enum DockSideType
{
    Left = 0,
    Right = 1,
    Top = 2,
    Bottom = 3,
}
