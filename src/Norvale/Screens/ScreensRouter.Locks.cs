using Kiln;
using Norvale.Dialogs;

namespace Norvale.Screens;

public sealed partial class ScreensRouter
{
    /// <summary>Nothing that the game shows of itself takes longer. After it, the player may touch the game again in any case.</summary>
    private const float LongestLock = 20;

    private LockScreenDialogController? _lockScreenDialog;
    private LockScreenDialogController? _mainLockScreenDialog;
    private bool _defaultLockScreenInSwitchingState;
    private bool _mainLockScreenInSwitchingState;

    /// <summary>Dialogs lie above the screens, which take no input then. The dialog service says so.</summary>
    public bool IsCovered
    {
        get => TakesInput == false;
        internal set => TakesInput = value ? false : null;
    }

    /// <summary>One lock takes the place of another, so nobody should take the game for free in between.</summary>
    public bool LockScreenInSwitchingState => _defaultLockScreenInSwitchingState || _mainLockScreenInSwitchingState;

    public bool MainLockScreenIsActive => _mainLockScreenDialog is not null;

    /// <summary>Closes the whole game to input until the task is over, however it ends.</summary>
    /// <param name="task">What the player waits for.</param>
    /// <param name="atMostSeconds">Longer than it can take. An ad stops the game's time, and this count.</param>
    public async Task LockWhile(Task task, float atMostSeconds = LongestLock)
    {
        LockScreenDialogController? @lock = DialogsManager.Instance.ShowLockScreenDialog();
        try
        {
            if (await Task.WhenAny(task, Wait.Seconds(atMostSeconds)) == task)
            {
                await task;
            }
            else
            {
                Host.Current.Log.Write($"The game was locked for {atMostSeconds} seconds. The player may go on.", LogKind.Error);
            }
        }
        finally
        {
            Close(ref @lock);
        }
    }

    /// <summary>
    /// Closes the whole game to input. Locked twice, it is open again after one <see cref="UnlockScreen"/>. Whoever can name
    /// what the game waits for takes <see cref="LockWhile"/>, which cannot be forgotten.
    /// </summary>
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
