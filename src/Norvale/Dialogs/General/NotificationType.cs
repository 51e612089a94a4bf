/*
 * Tells whether a toast carries an icon and plays its sounds.
 */
namespace Norvale.Dialogs;

public enum NotificationType
{
    Simple,
    WithIcon,
}
