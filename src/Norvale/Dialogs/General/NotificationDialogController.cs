/*
 * Shows a short message that goes away by itself. An Initialize overload sets text, kind, delay
 * and place, and has to come before the showing, because PlayShowDialogAnimation works out the
 * closing time from them. The _animation sequence holds the timed steps, the sounds and the
 * closing; it is completed before a new showing or an early close, so that old steps don't fire
 * late.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>The toast: one object for the whole scene. It closes itself, later for longer texts.</summary>
public sealed class NotificationDialogController : BaseDialogController
{
    private readonly Pill _toast = Pills.Toast("", "tick");
    private Sequence? _animation;
    private float _hideDelay;
    private NotificationType _selectedNotificationType;

    public NotificationDialogController()
    {
        _toast.Traits.Add(new SimpleFadeDialogElementAnimation { AnimationDurationScaler = 0.2f });
        _toast.Traits.Add(new SimpleScaleDialogElementAnimation { AnimationDurationScaler = 0.24f });
        Add(_toast);
    }

    /// <summary>Seconds more for each letter.</summary>
    public float DelayPerCharacter { get; init; } = 0.01f;

    public string NotificationMessage { get; private set; } = "";

    public override bool IsSingleInstance => true;

    public override bool IsSilent => true;

    public override bool IsNeedLock => false;

    public override bool BackgroundBlur => false;

    public override object GetKey() => DialogType.Notification;

    public override bool IsCancelable() => false;

    public void Initialize(string notificationMessage, float hideDelay) => Initialize(notificationMessage, NotificationType.Simple, hideDelay);

    /// <summary>
    /// The picture is chosen first, so an icon type without an arm throws before text or place
    /// change; a new type needs its arm here.
    /// </summary>
    public void Initialize(string notificationMessage, NotificationIconType iconType, float hideDelay)
    {
        _toast.Icon!.Art = iconType switch
        {
            NotificationIconType.QuestCompleted => Assets.Icon("tick", 48),
            _ => throw new ArgumentOutOfRangeException(nameof(iconType)),
        };
        Initialize(notificationMessage, NotificationType.WithIcon, hideDelay);
    }

    /// <summary>
    /// Counts from the next showing on, as a running sequence keeps the end it was built with.
    /// </summary>
    public void SetHideDelay(float hideDelay) => _hideDelay = hideDelay;

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        NotificationMessage = "";
        Active = false; // the last trace of its fading, too
    }

    public override void CloseDialog(bool withAnimation)
    {
        // Drops the steps still to come, among them the timed close, which would otherwise follow
        // this one.
        _animation?.Complete();
        base.CloseDialog(withAnimation);
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        _animation?.Complete(); // with its steps, the toast would close itself while it shows again
        _animation = new Sequence();
        // A delay of 2 seconds and 30 letters at 0.01 give 2 + 0.3 = 2.3 seconds.
        float end = _hideDelay + DelayPerCharacter * NotificationMessage.Length;
        if (_selectedNotificationType == NotificationType.WithIcon)
        {
            _animation.At(0, static () => AudioController.Instance.PlayAudioAction(AudioActionType.NotificationWithIconShow));
            _animation.At(end, static () => AudioController.Instance.PlayAudioAction(AudioActionType.NotificationWithIconHide));
        }
        // Added for both types, so a plain toast closes itself too, only without these sounds.
        _animation.At(end, CloseDialog);
        return base.PlayShowDialogAnimation(onShowComplete);
    }

    /// <summary>Never where the player's finger is busy: the wheel, the play button.</summary>
    private void Place() => (_toast.Anchor, _toast.Position) = ScreensRouter.IsNull || DialogsManager.Instance.ActiveDialogs.Any(static dialog => dialog.HidesScreen)
        ? (Anchor.Bottom, new Vector2(0, 180))
        : ScreensRouter.Instance.CurrentScreen == AppScreenType.Game
            ? (Anchor.Top, new Vector2(0, -152))
            : (Anchor.Bottom, new Vector2(0, 404));

    private void Initialize(string message, NotificationType type, float hideDelay)
    {
        // Chosen once for each message: a screen or dialog that opens later doesn't move the
        // toast.
        Place();
        _selectedNotificationType = type;
        _hideDelay = hideDelay;
        _toast.Icon!.Active = type == NotificationType.WithIcon;
        _toast.Caption.Text = NotificationMessage = message;
    }
}
