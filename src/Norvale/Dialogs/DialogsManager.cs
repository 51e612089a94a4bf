using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Pools;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>
/// Opens and closes every dialog. The last one opened is on top and takes input; silent ones, like the toast, are kept apart
/// and never count as open.
/// </summary>
public sealed partial class DialogsManager : BaseMonoSystem<DialogsManager>
{
    private readonly DialogPool _pool;
    private readonly List<BaseDialogController> _activeDialogs = [];
    private readonly List<BaseDialogController> _activeSilentDialogs = [];

    public DialogsManager(DialogPool pool)
    {
        (Layer, Anchor) = (Layers.Dialogs, Anchor.Fill);
        _pool = pool;
        Add(pool);
    }

    /// <summary>Before a dialog begins its show; silent ones too, like for the next two.</summary>
    public event Action<BaseDialogController>? OnDialogOpenStart;

    public event Action<BaseDialogController>? OnDialogOpen;

    public event Action<BaseDialogController>? OnDialogCloseStart;

    /// <summary>A dialog that counts as open has gone.</summary>
    public event Action<BaseDialogController>? OnDialogClose;

    public event Action? OnAllDialogsClosed;

    /// <summary>The open dialogs; the last one is on top.</summary>
    public IReadOnlyList<BaseDialogController> ActiveDialogs => _activeDialogs;

    public override async Task Setup()
    {
        await base.Setup();
        await _pool.Setup();
    }

    /// <summary>
    /// Null when this kind may not be open twice and is open, when the game has no such dialog, or when it has failed: then
    /// it is gone, and whoever wanted it goes on.
    /// </summary>
    /// <param name="onInitialize">Runs before the dialog shows.</param>
    public T? ShowDialog<T>(DialogType dialogType, Action<T>? onInitialize = null, Action<BaseDialogController>? onShowComplete = null)
        where T : BaseDialogController
    {
        if (_activeDialogs.Find(dialog => dialog.GetKey().Equals(dialogType)) is { CanBeShowedMultipleTimes: false })
        {
            return null;
        }
        T? controller = null;
        try
        {
            controller = Take<T>(dialogType);
            if (controller is null)
            {
                Host.Current.Log.Write($"[Dialogs]: nothing to show for {dialogType}", LogKind.Warning);
                return null;
            }
            controller.BringToFront();
            onInitialize?.Invoke(controller);
            Guard.Raise(OnDialogOpenStart, controller);
            controller.ShowDialog(dialog =>
            {
                Guard.Raise(OnDialogOpen, dialog);
                Guard.Raise(onShowComplete, dialog);
            });
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            if (controller is not null)
            {
                Abandon(controller);
            }
            return null;
        }
        Remember(controller);
        controller.Get<BannerSwitchDialogComponent>()?.TryHideBanner();
        string name = controller.AlternativeDialogNameForAnalytic;
        AnalyticsController.Instance.TrackShowDialog(controller.AnalyticPrefix + (name.Length > 0 ? name : dialogType.ToString()));
        return controller;
    }

    /// <summary>Every dialog's own close comes through here.</summary>
    public void CloseDialog(BaseDialogController dialogController, bool withAnimation)
    {
        Guard.Raise(OnDialogCloseStart, dialogController);
        dialogController.CloseDialog(OnCloseComplete, withAnimation);
    }

    /// <summary>The back key. An open dialog always takes it, and closes if it may.</summary>
    public bool CloseLastActiveDialog()
    {
        if (GetCurrentActiveDialog() is not { } top)
        {
            return false;
        }
        if (top.IsCancelable())
        {
            top.CloseDialog();
        }
        return true;
    }

    /// <param name="force">Closes also those that the player could not.</param>
    public void CloseAllActiveDialogs(bool force)
    {
        foreach (BaseDialogController dialog in Enumerable.Reverse(_activeDialogs).ToArray())
        {
            if (force || dialog.IsCancelable())
            {
                dialog.CloseDialog();
            }
        }
    }

    public bool HasActiveDialog() => _activeDialogs.Count > 0;

    public BaseDialogController? GetCurrentActiveDialog() => _activeDialogs.Count > 0 ? _activeDialogs[^1] : null;

    public BaseDialogController? GetFirstOpenedDialog() => _activeDialogs.Count > 0 ? _activeDialogs[0] : null;

    /// <summary>Exactly of this class.</summary>
    public bool IsActiveDialog<T>() => _activeDialogs.Exists(static dialog => dialog.GetType() == typeof(T));

    public bool IsActiveSilentDialog<T>() => _activeSilentDialogs.Exists(static dialog => dialog.GetType() == typeof(T));

    public T? GetActiveDialog<T>() where T : BaseDialogController => _activeDialogs.OfType<T>().FirstOrDefault();

    public T? GetActiveSilentDialog<T>() where T : BaseDialogController => _activeSilentDialogs.OfType<T>().FirstOrDefault();

    private T? Take<T>(DialogType dialogType) where T : BaseDialogController
    {
        BaseDialogController? controller = _pool.GetPoolItem(dialogType, this);
        if (controller is { IsSingleInstance: true, NeedDeactivateSingleInstance: true })
        {
            // It may still be out; it begins afresh, and listeners hear that it went.
            OnCloseComplete(controller);
            controller = _pool.GetPoolItem(dialogType, this);
        }
        return (T?)controller;
    }

    private void Remember(BaseDialogController dialog)
    {
        List<BaseDialogController> dialogs = dialog.IsSilent ? _activeSilentDialogs : _activeDialogs;
        // The toast is one object: shown again while visible, it is there already.
        if (!dialog.IsSilent || !dialogs.Contains(dialog))
        {
            dialogs.Add(dialog);
        }
        UpdateCovers();
    }

    /// <summary>Its show has failed halfway. Whoever waits for it already hears that it has closed.</summary>
    private void Abandon(BaseDialogController dialog)
    {
        if (dialog.IsDialogOpen)
        {
            Guard.Run((Service: this, dialog), static call => call.dialog.CloseDialog(call.Service.OnCloseComplete, withAnimation: false));
        }
        Guard.Run((_pool, dialog), static call => call._pool.ReleasePoolItem(call.dialog));
    }

    /// <summary>The one place that decides what lies open to the player: what no locking dialog covers.</summary>
    private void UpdateCovers()
    {
        bool isCovered = false;
        for (int i = _activeDialogs.Count - 1; i >= 0; i--)
        {
            _activeDialogs[i].IsCovered = isCovered;
            isCovered |= _activeDialogs[i].IsNeedLock;
        }
        if (!ScreensRouter.IsNull)
        {
            ScreensRouter.Instance.IsCovered = _activeDialogs.Count > 0;
        }
    }

    private void OnCloseComplete(BaseDialogController dialog)
    {
        Guard.Run((_pool, dialog), static call => call._pool.ReleasePoolItem(call.dialog));
        if (dialog.IsSilent)
        {
            _activeSilentDialogs.Remove(dialog);
            return;
        }
        _activeDialogs.Remove(dialog);
        dialog.Get<BannerSwitchDialogComponent>()?.TryShowBanner();
        UpdateCovers();
        if (GetCurrentActiveDialog() is { IsDialogOpen: true } top)
        {
            top.Get<BannerSwitchDialogComponent>()?.TryHideBanner();
        }
        Guard.Raise(OnDialogClose, dialog);
        if (_activeDialogs.Count == 0 && !ScreensRouter.Instance.LockScreenInSwitchingState)
        {
            Guard.Raise(OnAllDialogsClosed);
        }
    }
}
