/*
 * Lets a caller queue the next dialog on the one whose close it waits for; without a priority it
 * enters DialogOrganizer as StandardDialog, after PlacementDialog and before ShowLast.
 */
namespace Norvale.Dialogs;

public static class DialogOrganizerExtensions
{
    public static void ScheduleDialogOpenOnClose(this BaseDialogController closingDialog, DialogOrganizer.DialogOpenAction actionForOpenDialog) =>
        closingDialog.ScheduleDialogOpenOnClose(DialogOrganizer.PriorityType.StandardDialog, actionForOpenDialog);

    public static void ScheduleDialogOpenOnClose(
        this BaseDialogController closingDialog, DialogOrganizer.PriorityType priority, DialogOrganizer.DialogOpenAction actionForOpenDialog) =>
        DialogOrganizer.Instance.ScheduleOnClose(closingDialog, priority, actionForOpenDialog);
}
