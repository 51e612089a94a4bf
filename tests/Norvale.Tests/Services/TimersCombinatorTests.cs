/*
 * Tests the label that shows the time left, as days and hours at first and as a running clock on
 * the last day. A hand-driven Countdown stands in for the real timer: Set changes its time and
 * calls the update listeners at once, so no frames are needed between a change and its check. The
 * combinator must be on the stage and initialized with the timer before its text means anything.
 */
using Kiln;
using Norvale.Looks;
using Norvale.Services.Time;
using Quenmark.Timer.View.Components.Serializable;
using Quenmark.Timer.View.Utils;

namespace Norvale.Tests;

public sealed class TimersCombinatorTests : IDisposable
{
    private readonly ConfiguredGame _game = new();
    private readonly Countdown _timer = new();
    private readonly TimersCombinator _combinator = new()
    {
        Label = new Label(Texts.Small),
        TimersContainer = new Node(),
        DaysTimerView = MakeView(new TimeUnitFormat(TimeUnitType.Days, "{0}d")),
        HoursTimerView = MakeView(new TimeUnitFormat(TimeUnitType.Hours, "{0}h", IsShowIfZero: true)),
        DayTimerView = new CombineTimerView(Texts.Small)
        {
            FormatUnits = [new(TimeUnitType.Hours, "{0:00}:"), new(TimeUnitType.Minutes, "{0:00}:"), new(TimeUnitType.Seconds, "{0:00}")],
        },
    };

    public TimersCombinatorTests() => _game.Host.Stage.Add(_combinator);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheLastDayIsCountedDown()
    {
        _timer.Set("2.03:00:01");
        _combinator.Initialize(_timer, play: true);
        Assert.Equal("[2d]\u2004[3h]", _combinator.Label.Text);
        // Exactly 24 hours still count as a day, and the hours unit appears although it is zero.
        // One tick less, as set next, switches to the clock, which cuts the fraction off:
        // 23:59:59.9999999 reads 23:59:59, not 24:00:00.
        _timer.Set("1.00:00:00");
        Assert.Equal("[1d]\u2004[0h]", _combinator.Label.Text);
        _timer.Set("23:59:59.9999999");
        Assert.Equal("23:59:59", _combinator.Label.Text);
    }

    [Fact]
    public void TheTextStandsStillAfterAPurchaseAndWhileItIsHidden()
    {
        _timer.Set("10:00:00");
        _combinator.Initialize(_timer, play: true);
        _combinator.Active = false;
        _timer.Set("09:00:00");
        Assert.Equal("10:00:00", _combinator.Label.Text);
        _combinator.Active = true;
        // Initializing again without play leaves Play on and the old text standing, although the
        // timer is at nine hours by now.
        _combinator.Initialize(_timer, play: false);
        Assert.True(_combinator.Play);
        _combinator.Play = false;
        _timer.Set("08:00:00");
        Assert.Equal("10:00:00", _combinator.Label.Text);
        // The combinator must take its update listener back, or the timer would go on holding and
        // calling a destroyed view.
        _combinator.Destroy();
        Assert.False(_timer.HasListeners);
    }

    private static CombineLocalizedTimerView MakeView(TimeUnitFormat unit) =>
        new(Texts.Small) { FormatUnits = [unit], TimeFormatKey = "{0}", OnTimerEndKey = "" };

    /// <summary>
    /// Keeps update listeners only; those for start and finish are accepted and dropped, so Set
    /// never ends the timer, not even at zero. Each method returns the timer itself so that calls
    /// can be chained.
    /// </summary>
    private sealed class Countdown : ITimer
    {
        private Action<TimeSpan>? _updated;

        public TimeSpan TotalTime { get; private set; }

        public bool HasListeners => _updated is not null;

        public void Set(string time)
        {
            // Stored before the listeners run, so one that reads TotalTime sees the value it was
            // handed.
            TotalTime = TimeSpan.Parse(time);
            _updated?.Invoke(TotalTime);
        }

        public ITimer AddStartListener(Action<TimeSpan> onStart) => this;

        public ITimer AddUpdateListener(Action<TimeSpan> onUpdate)
        {
            _updated += onUpdate;
            return this;
        }

        public ITimer AddFinishListener(Action onFinish) => this;

        public ITimer RemoveStartListener(Action<TimeSpan> onStart) => this;

        public ITimer RemoveUpdateListener(Action<TimeSpan> onUpdate)
        {
            _updated -= onUpdate;
            return this;
        }

        public ITimer RemoveFinishListener(Action onFinish) => this;
    }
}
