/*
 * Checks the formatters that turn a time span or milliseconds into short text, and the TimerAction
 * that runs a callback once or repeatedly. The formatters take their unit letters from a small
 * provider in this class, so the expected texts depend on no real wording. The actions run on the
 * headless host, whose time moves only when a test steps it.
 */
using Kiln;
using Quenmark.TimeService;

namespace Quenmark.Tests;

public sealed class TimeServiceTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The first unit is written without padding and the later ones with two digits. Formats that
    /// start at hours fold days in, so 1 day and 3 hours become 27h. For 45 seconds the two-unit
    /// format moves down to minutes and seconds, while the three-unit one stays at hours.
    /// </summary>
    [Theory]
    [InlineData("1.03:20:10", "1d 03h", "1d 03h 20m", "27h 20m", "1d", "27h")]
    [InlineData("0:00:45", "0m 45s", "0h 00m 45s", "0m", "45s", "0h")]
    [InlineData("5:06:07", "5h 06m", "5h 06m 07s", "5h 06m", "5h", "5h")]
    public void FormattersWriteWhatMatters(string time, string two, string three, string hourMinutes, string largest, string hours)
    {
        Letters letters = new();
        ITimeFormatter[] formatters =
        [
            new FormatterTimerTwoValues(letters), new FormatterTimerThreeValue(letters), new FormatterTimerHourMinutes(letters),
            new FormatterTimeOneValue(letters, false), new FormatterOneValueType(letters, KeyTimeMeasures.Hours, true),
        ];
        Assert.Equal([two, three, hourMinutes, largest, hours], formatters.Select(formatter => formatter.FormatTime(TimeSpan.Parse(time))));
    }

    [Fact]
    public void MillisecondsBecomeSeconds()
    {
        // Part seconds are cut off, not rounded: 12.999 s gives 12.
        Assert.Equal("12", new FormatterMsBase().Format(12999));
        Assert.Equal("12.345 s", new FormatterMsRoundSec("{0} s").Format(12345));
        // The seconds are brought to a multiple of the given 5, so 12.345 gives 10.
        Assert.Equal("10", new FormatterMsRoundWithValue(5).Format(12345));
    }

    [Fact]
    public void AnActionComesOnceOrAgainAndAgainUntilItIsStopped()
    {
        int once = 0, often = 0;
        TimerAction single = new(() => once++, 1, isLoop: false), loop = new(() => often++, 1, isLoop: true);
        single.Start();
        // Starting a running timer again adds no second run; once stays at 1 below.
        single.Start();
        loop.Start();
        _host.StepFor(0.9f);
        Assert.Equal((0, 0, true), (once, often, single.IsRunning()));
        // 3.2 s have now passed: the single action came at 1 s and ended, the loop came at 1, 2
        // and 3 s.
        _host.StepFor(2.3f);
        Assert.Equal((1, 3, false, true), (once, often, single.IsRunning(), loop.IsRunning()));
        loop.Stop();
        single.Start();
        // Stopped before its second was over, so the started action must not come.
        single.Stop();
        _host.StepFor(2);
        Assert.Equal((1, 3, false), (once, often, loop.IsRunning()));
        // Starts from many threads at once must leave one loop: 1.5 s later the count has gone
        // from 3 to 4, and a single Stop is enough to end it.
        Parallel.For(0, 50_000, _ => loop.Start());
        _host.StepFor(1.5f);
        Assert.Equal(4, often);
        loop.Stop();
        _host.StepFor(2);
        Assert.Equal(4, often);
        Assert.Throws<ArgumentNullException>("executeAction", () => new TimerAction(null!, 1, isLoop: false));
    }

    private sealed class Letters : IProviderTextTime
    {
        /// <summary>
        /// Takes the first letter of the enum name in lower case, so Hours gives "h".
        /// </summary>
        public string TextMeasure(KeyTimeMeasures keyTimeMeasures) => keyTimeMeasures.ToString()[..1].ToLowerInvariant();
    }
}
