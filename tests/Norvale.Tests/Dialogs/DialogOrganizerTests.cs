using Norvale.Dialogs;
using static Norvale.Dialogs.DialogOrganizer;

namespace Norvale.Tests;

public sealed class DialogOrganizerTests
{
    [Fact]
    public void DialogsThatAreDueFollowOneAnother()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        DialogsManager dialogs = StartedGame.Dialogs;
        List<string> asked = [];
        BaseDialogController settings = dialogs.ShowSettingsDialog()!;
        Schedule("placement", PriorityType.PlacementDialog, dialogs.ShowExitDialog);
        Schedule("nothing", PriorityType.PlacementDialog, static () => null);
        Schedule("same again", PriorityType.PlacementDialog, dialogs.ShowExitDialog);
        Schedule("confirmation", PriorityType.RejectionConfirmationDialog, dialogs.ShowLanguageDialog);
        game.Host.StepFor(0.5f);
        Assert.Empty(asked);

        Assert.Equal(["confirmation", "opens Language"], Close());
        Assert.Equal(["placement", "opens Exit"], Close());
        Assert.Equal(["nothing", "same again", "opens Exit"], Close());
        Assert.Empty(Close());
        Assert.False(dialogs.HasActiveDialog());

        void Schedule(string name, PriorityType priority, DialogOpenAction open) => settings.ScheduleDialogOpenOnClose(priority, () =>
        {
            // Some kinds may not be open twice, so the one before must have gone.
            Assert.False(dialogs.HasActiveDialog());
            asked.Add(name);
            return open();
        });

        List<string> Close()
        {
            asked.Clear();
            dialogs.GetCurrentActiveDialog()!.CloseDialog();
            game.Host.StepFor(1);
            asked.AddRange(dialogs.ActiveDialogs.Select(static dialog => $"opens {dialog.GetKey()}"));
            return asked;
        }
    }
}
