/*
 * Names the pictures that a toast with an icon can carry.
 */
namespace Norvale.Dialogs;

public enum NotificationIconType
{
    QuestCompleted,
}
