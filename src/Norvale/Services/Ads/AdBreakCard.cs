/*
 * Runs a five-second pretend ad as a modal card. Whoever opens it awaits Done and then takes the
 * card away, while the card itself freezes the game clock, fills a bar and counts down on its
 * button. The button, the close button and the back key all end in Close, which reports whether
 * the bar was full by then.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Services.Ads;

/// <summary>
/// Stands in an ad's place: it says that it is none, takes as long as a short one, and lets the player out at any time. Whoever
/// leaves early gets no reward.
/// </summary>
public sealed class AdBreakCard : OverlayCard
{
    private const float Seconds = 5, PictureHeight = 176;

    private static readonly Art Screen = new ScreenArt();

    private readonly TaskCompletionSource<bool> _done = new();
    private readonly ProgressBar _bar = Bars.Progress();
    private readonly PushButton _goOn = Buttons.Wide("");
    private readonly PushButton _close = Buttons.Close();
    private readonly string _waitKey, _goOnKey;
    /// <summary>
    /// No real count is -1, so the first ShowTimeLeft writes the caption.
    /// </summary>
    private int _secondsLeft = -1;

    public AdBreakCard(bool isRewarded) : base(Layers.AdBreak)
    {
        (_waitKey, _goOnKey) = isRewarded
            ? ("Dialog.AdBreak.Reward.Wait", "Dialog.AdBreak.Reward.Button")
            : ("Dialog.AdBreak.Continue.Wait", "Dialog.AdBreak.Continue.Button");
        Card = new DialogCard
        {
            CloseButton = _close,
            Children =
            {
                new Picture(Screen) { Size = new Vector2(Theme.ContentWidth, PictureHeight), Children = { new Picture(Assets.Icon("video", 112)) } },
                new Label(Texts.Speech).Saying("Dialog.AdBreak.Message"),
                new Label(Texts.Body).Saying("Dialog.AdBreak.Description"),
                _bar,
                _goOn,
            },
        };
        Card.Title.Saying("Dialog.AdBreak.Title");
        _goOn.Clicked += Close;
        _close.Clicked += Close;
    }

    /// <summary>Whether it was watched to its end.</summary>
    public Task<bool> Done => _done.Task;

    private bool IsOver => _bar.Value >= 1;

    /// <summary>
    /// Completes Done without removing the card. The first call fixes the result, and later ones
    /// change nothing.
    /// </summary>
    public void Close() => _done.TrySetResult(IsOver);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The game waits, as it does below a real ad.
        Host.Current.Clock.TimeScale = 0;
        // With the clock at zero, a tween that obeyed the time scale would never fill the bar, and
        // no reward could be earned.
        _bar.TweenTo(ProgressBar.TweenableValue, 1, Seconds, Ease.Linear).IgnoresTimeScale = true;
        ShowTimeLeft();
    }

    protected override void OnDisabled()
    {
        Host.Current.Clock.TimeScale = 1;
        base.OnDisabled();
    }

    protected override void OnFrame(float seconds) => ShowTimeLeft();

    protected override void OnBackPressed() => Close();

    private void ShowTimeLeft()
    {
        // Rounded up: a bar at 0.5 leaves 2.5 seconds and shows 3. Zero comes only with a full
        // bar, so the early return below cannot miss the moment when the button is enabled.
        int secondsLeft = (int)MathF.Ceiling((1 - _bar.Value) * Seconds);
        if (secondsLeft == _secondsLeft)
        {
            return;
        }
        _secondsLeft = secondsLeft;
        _goOn.IsInteractable = IsOver;
        ILocalizationController texts = Extensions.Localization.Localization.Instance.Controller;
        _goOn.Caption!.Text = IsOver ? texts.Get(_goOnKey) : texts.GetFormatted(_waitKey, secondsLeft);
    }
}
