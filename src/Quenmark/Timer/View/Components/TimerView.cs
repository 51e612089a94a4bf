using System.Text;
using Kiln;
using Quenmark.Timer.View.Components.Serializable;
using Quenmark.Timer.View.Utils;

namespace Quenmark.Timer.View.Components;

/// <summary>A label that counts down with a timer.</summary>
public class TimerView(TextStyle style) : Label(style)
{
    private ITimer? _timer;

    /// <summary>In the order of writing. Units that are not here are not shown, and not added to the others.</summary>
    public required IReadOnlyList<TimeUnitFormat> FormatUnits { get; init; }

    /// <summary>Shown only while the timer runs.</summary>
    public IReadOnlyList<Node> TimerActiveObjects { get; init; } = [];

    /// <summary>Shown only while it does not.</summary>
    public IReadOnlyList<Node> TimerInactiveObjects { get; init; } = [];

    /// <summary>Follows a timer from now on, in place of the one before.</summary>
    public virtual void Initialize(ITimer? timer)
    {
        Leave();
        _timer = timer;
        if (timer is not null)
        {
            timer.AddStartListener(StartTimer).AddUpdateListener(UpdateTimer).AddFinishListener(StopTimer);
            UpdateTimer(timer.TotalTime);
        }
    }

    public virtual void StartTimer(TimeSpan totalTime) => ShowObjects(isRunning: true);

    /// <summary>The last second keeps its text until the timer ends.</summary>
    public virtual void UpdateTimer(TimeSpan totalTime)
    {
        if (totalTime.TotalSeconds >= 1)
        {
            Text = ConvertTimeToString(totalTime);
        }
    }

    public virtual void StopTimer() => ShowObjects(isRunning: false);

    public virtual string ConvertTimeToString(TimeSpan timeSpan)
    {
        StringBuilder text = new();
        bool canSkip = true;
        foreach (TimeUnitFormat unit in FormatUnits)
        {
            int value = TimeUnitsHelper.ConvertTime(unit.TimeUnit, timeSpan);
            canSkip &= value <= 0;
            if (!canSkip || unit.IsShowIfZero)
            {
                text.AppendFormat(unit.Format, value);
            }
        }
        return text.ToString();
    }

    protected override void OnCreated()
    {
        if (_timer is null)
        {
            ShowObjects(isRunning: false);
        }
    }

    protected override void OnDestroyed() => Leave();

    private void Leave() => _timer?.RemoveStartListener(StartTimer).RemoveUpdateListener(UpdateTimer).RemoveFinishListener(StopTimer);

    private void ShowObjects(bool isRunning)
    {
        foreach (Node node in TimerActiveObjects)
        {
            node.Active = isRunning;
        }
        foreach (Node node in TimerInactiveObjects)
        {
            node.Active = !isRunning;
        }
    }
}
