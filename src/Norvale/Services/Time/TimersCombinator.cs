using Kiln;
using Norvale.Services.Localization;
using Quenmark.Timer.View.Components.Serializable;
using Quenmark.Timer.View.Utils;

namespace Norvale.Services.Time;

/// <summary>
/// Shows a timer as days and hours, and in the last day as one countdown. The three views only lend their texts, so they
/// need no place on the screen.
/// </summary>
public sealed class TimersCombinator : Node
{
    /// <summary>Wider than the one between a number and its unit, and no end of a line.</summary>
    private const char Blank = '\u2004';

    private static readonly TimeSpan OneDay = TimeSpan.FromDays(1);

    private ITimer? _timer;

    public required Label Label { get; init; }

    public required CombineLocalizedTimerView DaysTimerView { get; init; }

    public required CombineLocalizedTimerView HoursTimerView { get; init; }

    public required CombineTimerView DayTimerView { get; init; }

    /// <summary>Whatever shall go when the time is up.</summary>
    public required Node TimersContainer { get; init; }

    /// <summary>The key of a text with {0} for the time, if it does not stand alone.</summary>
    public string? TextKey { get; init; }

    /// <summary>While it is false, the text stands still.</summary>
    public bool Play { get; set; }

    /// <summary>"1d 4h", and in the last day "03:41:20".</summary>
    public static TimersCombinator ForOffer(Label label, Node timersContainer, string? textKey = null) => new()
    {
        TextKey = textKey,
        Label = label,
        TimersContainer = timersContainer,
        DaysTimerView = Part(label.Style, TimeUnitType.Days, LocalizationKeys.DialogShopOfferTimerDaysFormatKey),
        HoursTimerView = Part(label.Style, TimeUnitType.Hours, LocalizationKeys.DialogShopOfferTimerHoursFormatKey),
        DayTimerView = new CombineTimerView(label.Style) { FormatUnits = TimerFormats.Clock },
    };

    public void Initialize(ITimer timer, bool play)
    {
        if (timer == _timer)
        {
            return;
        }
        (_timer, Play, Label.Active) = (timer, play, play);
        DaysTimerView.Initialize(null);
        HoursTimerView.Initialize(null);
        DayTimerView.Initialize(timer);
        Refresh();
    }

    /// <summary>Lets go of the timer. A restarted one has lost its listeners, and must be passed in again after this.</summary>
    public void Release()
    {
        _timer = null;
        DayTimerView.Initialize(null);
    }

    protected override void OnEnabled() => DayTimerView.OnTextChanged += Refresh;

    protected override void OnDisabled() => DayTimerView.OnTextChanged -= Refresh;

    /// <summary>The timer lives on, so nobody may listen to it any more.</summary>
    protected override void OnDestroyed() => Release();

    private static CombineLocalizedTimerView Part(TextStyle style, TimeUnitType unit, string formatKey) =>
        new(style) { FormatUnits = [new TimeUnitFormat(unit, "{0}", IsShowIfZero: true)], TimeFormatKey = formatKey, OnTimerEndKey = "" };

    private void Refresh()
    {
        if (!Play || _timer is null)
        {
            return;
        }
        TimeSpan time = _timer.TotalTime > TimeSpan.Zero ? _timer.TotalTime : TimeSpan.Zero;
        string text = time < OneDay
            ? DayTimerView.GetConvertedString(time)
            : $"{DaysTimerView.GetConvertedString(time)}{Blank}{HoursTimerView.GetConvertedString(time)}";
        Label.Text = TextKey is null ? text : Extensions.Localization.Localization.Instance.Controller.GetFormatted(TextKey, text);
    }
}
