/*
 * Sets the time written by TimerView into a localized format, and shows a localized end text once
 * the timer stops. Initialize reads both texts and listens for language changes until the label is
 * destroyed.
 */
using Extensions.Localization;
using Kiln;

namespace Quenmark.Timer.View.Components;

/// <summary>A timer inside a text of the player's language, with another text when it does not run.</summary>
public class LocalizedTimer(TextStyle style) : TimerView(style)
{
    private ILocalizationController? _localization;
    private string _timeFormatValue = "{0}";
    private string _onTimerEndValue = "";
    private bool _isActive;

    /// <summary>The key of a text with {0} for the time.</summary>
    public required string TimeFormatKey { get; init; }

    public required string OnTimerEndKey { get; init; }

    public override void Initialize(ITimer? timer)
    {
        // A second Initialize would otherwise leave two subscriptions.
        StopListening();
        _localization = Localization.Instance.Controller;
        _localization.OnLanguageChange += OnLanguageChange;
        // Must come before the base call, which may at once write the time or the end text with
        // these values.
        ReadTexts();
        base.Initialize(timer);
    }

    public override void StartTimer(TimeSpan totalTime)
    {
        base.StartTimer(totalTime);
        _isActive = true;
    }

    public override void StopTimer()
    {
        base.StopTimer();
        Text = _onTimerEndValue;
        _isActive = false;
    }

    public override string ConvertTimeToString(TimeSpan time) => string.Format(_timeFormatValue, base.ConvertTimeToString(time));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopListening();
    }

    private void OnLanguageChange()
    {
        ReadTexts();
        // A running timer gets the new language with its next update. A stopped one has no further
        // update, so its text is replaced here.
        if (!_isActive)
        {
            Text = _onTimerEndValue;
        }
    }

    /// <summary>
    /// Called only after Initialize has set _localization.
    /// </summary>
    private void ReadTexts() => (_timeFormatValue, _onTimerEndValue) = (_localization!.Get(TimeFormatKey), _localization.Get(OnTimerEndKey));

    private void StopListening() => _localization?.OnLanguageChange -= OnLanguageChange;
}
