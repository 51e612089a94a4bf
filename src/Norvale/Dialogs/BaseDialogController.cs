using Kiln;
using Norvale.Modules;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Audio;
using QuenMark.Utils.Pool;

namespace Norvale.Dialogs;

/// <summary>
/// The life of every dialog: it comes in with the animations of its parts, takes input, mutes the music a little, blurs the
/// landscape, and goes the same way back. It is open or closed at once; the animation only shows it.
/// </summary>
public abstract class BaseDialogController : BasePoolItem
{
    private Routine? _showCallbacks;
    private Routine? _hideCallbacks;
    private Sequence? _showDialogAnimation;
    private bool _isInteractable = true;

    protected BaseDialogController() => Anchor = Anchor.Fill;

    public event Action<BaseDialogController>? OnOpenStart;

    public event Action<BaseDialogController>? OnOpen;

    public event Action<BaseDialogController>? OnCloseStart;

    public event Action<BaseDialogController>? OnClose;

    /// <summary>It closes by itself, so it comes and goes without a sound.</summary>
    public bool IsAutoClose { get; init; }

    /// <summary>It takes input from the start of its show instead of after it.</summary>
    public bool IsLockImmediately { get; init; }

    public AudioActionType ShowSound { get; init; } = AudioActionType.DialogDefaultShow;

    /// <summary>Stands before its name in analytics.</summary>
    public string AnalyticPrefix { get; set; } = "";

    /// <summary>From the start of the show to the start of the close.</summary>
    public bool IsDialogOpen { get; private set; }

    /// <summary>Completes last of all that happens at a close.</summary>
    public TaskCompletionSource DialogClosedCompletionSource { get; private set; } = new();

    /// <summary>Another dialog above it locks it. The dialog service decides that for all of them.</summary>
    public bool IsCovered
    {
        get;
        internal set
        {
            field = value;
            UpdateInput();
        }
    }

    public Tween? CurrentAnimation => _showDialogAnimation;

    public LowPassComponent? LowPassComponent { get; private set; }

    /// <summary>Its name in analytics, when that is not the name of its type.</summary>
    public virtual string AlternativeDialogNameForAnalytic => "";

    public virtual bool CanBeShowedMultipleTimes => true;

    /// <summary>It does not count as an open dialog and locks nothing below.</summary>
    public virtual bool IsSilent => false;

    /// <summary>It takes no input while it comes and goes, and what lies below takes none while it is open.</summary>
    public virtual bool IsNeedLock => true;

    /// <summary>Below it, wheel and play button cannot be seen.</summary>
    public virtual bool HidesScreen => true;

    public virtual bool BackgroundBlur => true;

    public virtual HeaderElementType HeaderElementsForActivation => HeaderElementType.ButtonCoinsView | HeaderElementType.ButtonSettings;

    public override bool NeedActivateOnInit => true;

    public override void InitializePoolItem() => LowPassComponent = Get<LowPassComponent>();

    public override void ReleasePoolItem()
    {
        OnOpenStart = OnOpen = OnCloseStart = OnClose = null;
        AnalyticPrefix = "";
    }

    public virtual void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        DialogClosedCompletionSource.TrySetResult(); // of a single instance that shows again while it is open
        TaskCompletionSource shown = DialogClosedCompletionSource = new TaskCompletionSource();
        IsDialogOpen = true;
        SetInteractable(IsLockImmediately);
        Guard.Raise(OnOpenStart, this);
        Tween show = PlayShowDialogAnimation(() =>
        {
            if (IsDialogOpen && shown == DialogClosedCompletionSource)
            {
                CompleteShow(onShowComplete);
            }
        });
        if (BackgroundBlur)
        {
            Blur(1, show.FullDuration);
        }
    }

    /// <summary>The close itself, run by the dialog service.</summary>
    public virtual void CloseDialog(Action<BaseDialogController>? onCloseComplete, bool withAnimation)
    {
        IsDialogOpen = false;
        SetInteractable(false);
        Guard.Raise(OnCloseStart, this);
        float duration = 0;
        if (withAnimation)
        {
            try
            {
                duration = PlayCloseDialogAnimation(Closed)?.FullDuration ?? 0;
            }
            catch (Exception failure)
            {
                Host.Current.Failed(failure);
                Closed();
            }
        }
        else
        {
            DisableMusicLowPass();
            Closed();
        }
        if (BackgroundBlur)
        {
            Blur(0, duration);
        }

        void Closed()
        {
            Guard.Raise(OnClose, this);
            SetInteractable(true);
            onCloseComplete?.Invoke(this);
            CompleteDialogClosedTask();
        }
    }

    public virtual void CloseDialog() => CloseDialog(true);

    /// <summary>Asks for the close. A dialog that is not open ignores it.</summary>
    public virtual void CloseDialog(bool withAnimation)
    {
        if (!IsDialogOpen)
        {
            return;
        }
        if (!IsAutoClose)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.Close);
        }
        DialogsManager.Instance.CloseDialog(this, withAnimation);
    }

    public virtual void CompleteDialogClosedTask() => DialogClosedCompletionSource.TrySetResult();

    /// <summary>Whether the back key may close it now.</summary>
    public virtual bool IsCancelable() => TakesInput != false;

    /// <summary>What the dialog itself wants. It takes input when nothing covers it either.</summary>
    public void SetInteractable(bool value)
    {
        _isInteractable = value || !IsNeedLock;
        UpdateInput();
    }

    public void EnableMusicLowpass() => LowPassComponent?.Show();

    public void DisableMusicLowPass() => LowPassComponent?.Hide();

    /// <summary>The entrances of its active parts, in their order.</summary>
    public List<BaseDialogElementAnimation> GetAnimationsInChild() => FindAll<BaseDialogElementAnimation>();

    /// <summary>Calls after some game time, unless the dialog is switched off before.</summary>
    public Routine CallbackTimer(float time, Action callback) => this.Later(time, callback);

    /// <summary>The opening animation has ended.</summary>
    public virtual void OnDialogOpened()
    {
    }

    /// <summary>Hides the screen below behind the soft scenery, muffles the music, and takes the banner away.</summary>
    protected void CoverScreen()
    {
        Traits.Add(new BannerSwitchDialogComponent());
        Traits.Add(new LowPassComponent());
        Add(new SceneryCover().FadingIn());
    }

    protected virtual Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        _showCallbacks?.Stop();
        _hideCallbacks?.Stop();
        _showDialogAnimation?.Complete();
        Sequence show = new() { Id = this, IsReusable = true };
        foreach (BaseDialogElementAnimation element in GetAnimationsInChild())
        {
            show.At(element.AnimationDelay, element.GetTweenAnimation());
            element.OnStartAnimation();
        }
        _showDialogAnimation = show;
        _showCallbacks = CallbackTimer(show.FullDuration, onShowComplete);
        EnableMusicLowpass();
        if (!IsAutoClose)
        {
            AudioController.Instance.PlayAudioAction(ShowSound);
        }
        return show;
    }

    /// <summary>Plays the show backwards. It always waits the whole length of the show.</summary>
    protected virtual Tween? PlayCloseDialogAnimation(Action onCloseComplete)
    {
        _hideCallbacks?.Stop();
        _hideCallbacks = CallbackTimer(_showDialogAnimation?.FullDuration ?? 0, () =>
        {
            _showDialogAnimation?.Kill();
            _showDialogAnimation = null;
            onCloseComplete();
        });
        _showDialogAnimation?.PlayBackwards();
        DisableMusicLowPass();
        return _showDialogAnimation;
    }

    private void CompleteShow(Action<BaseDialogController>? onShowComplete)
    {
        Guard.Raise(OnOpen, this);
        if (IsDialogOpen)
        {
            SetInteractable(true);
        }
        Guard.Raise(onShowComplete, this);
        if (IsDialogOpen)
        {
            OnDialogOpened();
        }
    }

    private void UpdateInput() => TakesInput = _isInteractable && !IsCovered;

    protected static void Blur(float intensity, float duration) => GlobalChapterBackgroundView.Instance.PlayBlurAnimation(intensity, duration);
}
