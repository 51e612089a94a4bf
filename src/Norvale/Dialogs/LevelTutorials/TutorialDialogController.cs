/*
 * Shows a given text in a bubble above the letter wheel until the scrim or the continue button is
 * clicked. InitializeDialog has to be called for each showing, because taking the dialog from the
 * pool does not clear the old text. Showing grows the bubble before the text fades in, and
 * OnLateFrame keeps it at its place on the wheel while the dialog is open.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>Shows the message of a level, word for word.</summary>
public sealed class TutorialDialogController : BaseDialogController
{
    private const float GrowTime = 0.1f;

    /// <summary>From the middle of the wheel.</summary>
    private static readonly Vector2 BubblePlace = new(0, 214);

    private static readonly Vector2 SmallBubble = new(200, 50), FullBubble = new(420, 240);

    private readonly SpeechBubble _bubbleRect = new("")
    {
        Padding = new Insets(28, 28, 40, 44),
        Anchor = Anchor.Bottom,
        Pivot = new Vector2(0.5f, 0),
    };

    private readonly TutorialContinueButton _continueButton = new();
    private readonly Node _message;

    public TutorialDialogController()
    {
        IsAutoClose = true; // it has sounds of its own
        Scrim scrim = new Scrim().FadingIn();
        scrim.Clicked += CloseDialog;
        _continueButton.Clicked += CloseDialog;
        // The scrim stays outside _message, so the bubble and the button can fade together on
        // their own.
        Add(scrim, _message = new Node { Anchor = Anchor.Fill, Children = { _bubbleRect, _continueButton } });
    }

    public override bool HidesScreen => false;

    public override object GetKey() => DialogType.Tutorial;

    public override void InitializePoolItem()
    {
        // Closing fades _message to 0, so its alpha has to be restored before the dialog is used
        // again.
        base.InitializePoolItem();
        (_continueButton.Active, _message.Alpha) = (false, 1);
    }

    public void InitializeDialog(string text) => _bubbleRect.Text.Text = text;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        AudioController.Instance.PlayAudioAction(AudioActionType.DialogTutorialOpen);
        _continueButton.TryShow();
    }

    public override void CloseDialog(Action<BaseDialogController>? onCloseComplete, bool withAnimation)
    {
        base.CloseDialog(onCloseComplete, withAnimation);
        AudioController.Instance.PlayAudioAction(AudioActionType.DialogTutorialClose);
    }

    protected override void OnLateFrame(float seconds)
    {
        if (IsDialogOpen)
        {
            // The place is given in the wheel's own coordinates, so the bubble follows when the
            // wheel moves or is scaled.
            _bubbleRect.WorldPosition = GameScreenHelper.Wheel.ToWorld(BubblePlace);
        }
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        // The bubble grows from 200 by 50 to 420 by 240 in the first 0.1 s, and the text fades in
        // from 0.1 to 0.2 s.
        _bubbleRect.SizeTo(FullBubble, GrowTime).From(SmallBubble);
        _bubbleRect.Text.Alpha = 0; // it has no room yet
        _bubbleRect.Text.FadeTo(1, GrowTime).After(GrowTime);
        return base.PlayShowDialogAnimation(onShowComplete);
    }

    protected override Tween? PlayCloseDialogAnimation(Action onCloseComplete)
    {
        // Runs beside the base animation, which alone reports that closing is complete.
        _message.FadeTo(0, Theme.ScrimTime);
        return base.PlayCloseDialogAnimation(onCloseComplete);
    }
}
