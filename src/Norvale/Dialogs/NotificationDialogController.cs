/*
 * Shows a short message that goes away by itself. An Initialize overload stores the text, the kind
 * and the delay; PlayShowDialogAnimation then builds a sequence from them that plays the sounds
 * and closes the toast. Initialize therefore has to come before the showing, as the length of the
 * text decides the closing time. Since one object serves every message, a sequence still running
 * is ended before a new one starts and whenever the toast closes.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules.Animations;
using Norvale.Services.Audio;
using SkiaSharp;

namespace Norvale.Dialogs;

/// <summary>The toast: one object for the whole scene. It closes itself, later for longer texts.</summary>
public sealed class NotificationDialogController : BaseDialogController
{
    private readonly Label _message = new(Texts.Body) { Color = SKColors.White, MaxWidth = 560 };
    private readonly Picture _icon = new(Assets.Icon("tick", 40));
    private Sequence? _animation;
    private float _hideDelay;
    private NotificationType _selectedNotificationType;

    public NotificationDialogController()
    {
        Add(new Row
        {
            Anchor = Anchor.Bottom,
            Position = new Vector2(0, 180),
            Padding = new Insets(32, 22),
            Spacing = 16,
            Traits =
            {
                new SimpleFadeDialogElementAnimation { AnimationDurationScaler = 0.2f },
                new SimpleScaleDialogElementAnimation { AnimationDurationScaler = 0.24f },
            },
            Children = { new Picture(Plates.InkPill) { Anchor = Anchor.Fill }, _icon, _message },
        });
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

    public void Initialize(string notificationMessage, NotificationIconType iconType, float hideDelay)
    {
        // Only QuestCompleted has a picture. Another value throws before anything is stored, so
        // the toast keeps its former message; a new kind of icon needs an arm here.
        _icon.Art = iconType switch
        {
            NotificationIconType.QuestCompleted => Assets.Icon("tick", 40),
            _ => throw new ArgumentOutOfRangeException(nameof(iconType)),
        };
        Initialize(notificationMessage, NotificationType.WithIcon, hideDelay);
    }

    /// <summary>
    /// Read when the showing starts, so a change during a showing counts only from the next one.
    /// </summary>
    public void SetHideDelay(float hideDelay) => _hideDelay = hideDelay;

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        NotificationMessage = "";
    }

    public override void CloseDialog(bool withAnimation)
    {
        // When the toast is closed early, its sequence still has the closing step ahead, which
        // could otherwise close the next message too soon.
        _animation?.Complete();
        base.CloseDialog(withAnimation);
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        _animation?.Complete(); // with its steps, the toast would close itself while it shows again
        _animation = new Sequence();
        // A delay of 2 seconds and a text of 50 characters give 2 + 0.01 * 50 = 2.5 seconds. An
        // empty text leaves just the delay.
        float end = _hideDelay + DelayPerCharacter * _message.Text.Length;
        if (_selectedNotificationType == NotificationType.WithIcon)
        {
            _animation.At(0, static () => AudioController.Instance.PlayAudioAction(AudioActionType.NotificationWithIconShow));
            _animation.At(end, static () => AudioController.Instance.PlayAudioAction(AudioActionType.NotificationWithIconHide));
        }
        _animation.At(end, CloseDialog);
        return base.PlayShowDialogAnimation(onShowComplete);
    }

    private void Initialize(string message, NotificationType type, float hideDelay)
    {
        _selectedNotificationType = type;
        _hideDelay = hideDelay;
        // Also hides the icon that an earlier message may have left in this same object.
        _icon.Active = type == NotificationType.WithIcon;
        _message.Text = NotificationMessage = message;
    }
}
