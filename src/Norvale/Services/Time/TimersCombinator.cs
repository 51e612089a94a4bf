using Kiln;
using Quenmark.Timer.Interfaces;

namespace Norvale.Services.Time;

/// <summary>
/// Shows a timer as days and hours, and in the last day as one countdown. The three views only lend their texts, so they
/// need no place on the screen.
/// </summary>
public sealed class TimersCombinator : Node
{
    private static readonly TimeSpan OneDay = TimeSpan.FromDays(1);

    private ITimer? _timer;

    public required Label Label { get; init; }

    public required CombineLocalizedTimerView DaysTimerView { get; init; }

    public required CombineLocalizedTimerView HoursTimerView { get; init; }

    public required CombineTimerView DayTimerView { get; init; }

    /// <summary>Whatever shall go when the time is up.</summary>
    public required Node TimersContainer { get; init; }

    /// <summary>While it is false, the text stands still.</summary>
    public bool Play { get; set; }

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

    protected override void OnEnabled() => DayTimerView.OnTextChanged += Refresh;

    protected override void OnDisabled() => DayTimerView.OnTextChanged -= Refresh;

    /// <summary>The timer lives on, so nobody may listen to it any more.</summary>
    protected override void OnDestroyed() => DayTimerView.Initialize(null);

    private void Refresh()
    {
        if (!Play || _timer is null)
        {
            return;
        }
        TimeSpan time = _timer.TotalTime;
        Label.Text = time < OneDay
            ? DayTimerView.GetConvertedString(time)
            : $"{DaysTimerView.GetConvertedString(time)} {HoursTimerView.GetConvertedString(time)}";
    }
}
