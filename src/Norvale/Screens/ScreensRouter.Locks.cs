using Norvale.Dialogs;

namespace Norvale.Screens;

public sealed partial class ScreensRouter
{
    private LockScreenDialogController? _lockScreenDialog;
    private LockScreenDialogController? _mainLockScreenDialog;
    private bool _defaultLockScreenInSwitchingState;
    private bool _mainLockScreenInSwitchingState;

    /// <summary>One lock takes the place of another, so nobody should take the game for free in between.</summary>
    public bool LockScreenInSwitchingState => _defaultLockScreenInSwitchingState || _mainLockScreenInSwitchingState;

    public bool MainLockScreenIsActive => _mainLockScreenDialog is not null;

    /// <summary>Closes the whole game to input. Locked twice, it is still open after one <see cref="UnlockScreen"/>.</summary>
    public void LockScreen()
    {
        _defaultLockScreenInSwitchingState = true;
        UnlockScreen();
        _lockScreenDialog = DialogsManager.Instance.ShowLockScreenDialog();
        _defaultLockScreenInSwitchingState = false;
    }

    public void UnlockScreen() => Close(ref _lockScreenDialog);

    public void MainLockScreen()
    {
        _mainLockScreenInSwitchingState = true;
        MainUnlockScreen();
        _mainLockScreenDialog = DialogsManager.Instance.ShowLockScreenDialog();
        _mainLockScreenInSwitchingState = false;
    }

    public void MainUnlockScreen()
    {
        UnlockScreen();
        Close(ref _mainLockScreenDialog);
    }

    private static void Close(ref LockScreenDialogController? dialog)
    {
        LockScreenDialogController? closing = dialog;
        dialog = null;
        if (closing is { IsDestroyed: false })
        {
            closing.CloseDialog();
        }
    }
}
