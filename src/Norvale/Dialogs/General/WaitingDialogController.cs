/*
 * Shows a spinning icon, a text and a background, each of which the caller can leave out, while
 * something slow goes on. InitializeDialog picks the parts and stores an id, by which IsWaitIap
 * tells whose wait this is until CloseDialog clears it. OnEnabled and OnDisabled start and stop
 * the turning.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;

namespace Norvale.Dialogs;

/// <summary>A turning compass while the store or an account takes its time.</summary>
public sealed class WaitingDialogController : BaseDialogController
{
    private const float TurnSeconds = 1.2f;

    private readonly Picture _backgroundImage = new(Plates.PlainDialog) { Size = new Vector2(264) };
    private readonly Picture _icon = new(Assets.Icon("compass", 128));
    private readonly Label _loadingText = new(Texts.Small) { Position = new Vector2(0, -80), Size = new Vector2(224, 60) };
    private string? _iapId;

    public WaitingDialogController()
    {
        Add(new Node
        {
            Size = new Vector2(264),
            Traits = { new SimpleFadeDialogElementAnimation { AnimationDurationScaler = 0.2f } },
            Children = { _backgroundImage, _icon, _loadingText },
        });
    }

    public override bool IsSilent => true;

    public override bool IsNeedLock => false;

    public override object GetKey() => DialogType.Waiting;

    public override bool IsCancelable() => false;

    public void InitializeDialog(string id, bool showBackground, bool showIcon, bool showLoadingText)
    {
        _iapId = id;
        _backgroundImage.Active = showBackground;
        _icon.Active = showIcon;
        // Makes room for the text: at 32 the icon, 128 high, reaches down to -32, and the text, 60
        // high around -80, begins at -50.
        _icon.Position = new Vector2(0, showLoadingText ? 32 : 0);
        _loadingText.Active = showLoadingText;
        _loadingText.Text = Localization.Instance.Controller.Get("Dialog.Waiting.Message");
    }

    public bool IsWaitIap(string iapId) => _iapId == iapId;

    public override void CloseDialog(bool withAnimation)
    {
        _iapId = null;
        base.CloseDialog(withAnimation);
    }

    /// <summary>
    /// Turns without end, once every 1.2 seconds, so OnDisabled has to kill it.
    /// </summary>
    protected override void OnEnabled() => _icon.RotateBy(-360, TurnSeconds, Ease.InOutSine).Repeat(-1);

    protected override void OnDisabled()
    {
        _icon.KillTweens();
        // The next turn then starts upright instead of from wherever this one was cut off.
        _icon.Rotation = 0;
    }
}
