/*
 * Tests how the game's clock passes from the device's time to a server's time. The constructor
 * gives a headless host a fixed time zone and a fake web server, whose state the tests switch
 * through _isServerUp and whose calls they count in _requests. Start puts a TimeManager on the
 * stage and runs its setup to the end; StepUntil then drives frames until the wanted state is
 * reached. The last test reads raw time server replies without any host.
 */
using System.Net;
using Kiln;
using Norvale.Services;
using Norvale.Services.Time;

namespace Norvale.Tests;

public sealed class TimeManagerTests : IDisposable
{
    /// <summary>
    /// Whole seconds, because the Date header of HTTP carries nothing finer.
    /// </summary>
    private static readonly DateTime ServerTime = new(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc);

    private readonly HeadlessHost _host = new();
    private int _requests;
    private bool _isServerUp = true;

    public TimeManagerTests()
    {
        _host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(2), "Here", "Here");
        // A failing answer bears the date as well, so a clock that took the time without looking
        // at the status would be caught. Any method but HEAD throws.
        _host.Web.Answer = request =>
        {
            Interlocked.Increment(ref _requests);
            HttpResponseMessage answer = new(_isServerUp ? HttpStatusCode.OK : HttpStatusCode.BadGateway);
            answer.Headers.Date = ServerTime;
            return request.Method == HttpMethod.Head ? answer : throw new InvalidOperationException();
        };
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnswersByTheDeviceUntilTheServerHasAnswered()
    {
        TimeManager clock = Start("https://time.example/");
        List<double> syncs = [];
        clock.OnTimeSync += () => syncs.Add(_host.Clock.RealTime);
        Assert.Equal((_host.Clock.UtcNow, _host.Clock.LocalNow), (clock.Time(local: false, utc: true), clock.Time(local: false, utc: false)));

        WaitForSync(clock);
        // With the time scale at 0 only real time moves on. The server's time must follow it: 60
        // real seconds after the sync, 03:04:05 has become 03:05:05.
        _host.Clock.TimeScale = 0;
        _host.StepFor(60);
        Assert.Equal(2, _requests); // the one at the start is for the provider alone
        Assert.Equal(ServerTime.AddSeconds(_host.Clock.RealTime - syncs[0]), clock.Time(local: false, utc: true));
        Assert.Equal(TimeSpan.FromHours(2), clock.Time(local: false, utc: false) - clock.Time(local: false, utc: true));
        Assert.Equal((_host.Clock.UtcNow, _host.Clock.LocalNow), (clock.Now, clock.Time(local: true, utc: false)));

        // The debug setting brings back the device's time without undoing the sync, and the Sync
        // below must not raise the event a second time.
        DataServices.Local.SetBool("_Dbg_UseLocalTime", true);
        Assert.Equal((_host.Clock.UtcNow, true), (clock.Time(local: false, utc: true), clock.IsSync));
        clock.Sync();
        _host.StepFor(20);
        Assert.Single(syncs);
    }

    [Fact]
    public void TriesAgainUntilTheServerAnswers()
    {
        _isServerUp = false;
        TimeManager clock = Start("https://time.example/");
        StepUntil(() => Volatile.Read(ref _requests) >= 3);
        Assert.False(clock.IsSync);
        _isServerUp = true;
        WaitForSync(clock);
    }

    [Fact]
    public void WithoutAServerNothingIsAsked()
    {
        TimeManager clock = Start("");
        _host.StepFor(30);
        Assert.Equal((0, false), (_requests, clock.IsSync));
    }

    /// <summary>
    /// The seconds count from 1900 and the fraction is in parts of 2^32: 0x80000000 is a half,
    /// 0x40000000 a quarter. 3,913,056,000 seconds lead to the start of 2024.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1900-01-01T00:00:00.000Z")]
    [InlineData(0, 0x80000000, "1900-01-01T00:00:00.500Z")]
    [InlineData(3_913_056_000, 0x40000000, "2024-01-01T00:00:00.250Z")]
    public void ReadsTheTimestampOfATimeServer(uint seconds, uint fraction, string expected)
    {
        byte[] answer = new byte[48];
        // The reply holds the seconds at byte 40 and the fraction at byte 44, both big-endian.
        // BitConverter writes in the machine's own order, hence the swap first.
        BitConverter.GetBytes(SocketTimeProvider.SwapEndianness(seconds)).CopyTo(answer, 40);
        BitConverter.GetBytes(SocketTimeProvider.SwapEndianness(fraction)).CopyTo(answer, 44);
        Assert.Equal(expected, SocketTimeProvider.ReadTime(answer).ToString("yyyy-MM-dd'T'HH:mm:ss.fffK"));
    }

    private TimeManager Start(string serverUrl)
    {
        TimeManager clock = new() { ServerUrl = serverUrl };
        _host.Stage.Add(clock);
        _host.StepUntil(clock.Setup());
        return clock;
    }

    private void WaitForSync(TimeManager clock) => StepUntil(() => clock.IsSync);

    /// <summary>In long frames, and leaving the web's threads a moment in each.</summary>
    private void StepUntil(Func<bool> isSo)
    {
        for (int frames = 0; !isSo(); frames++)
        {
            // Ends the test with a failure, not a hang, when the condition never comes true.
            Assert.True(frames < 5000);
            _host.StepOnce(Clock.LongestFrame);
            _host.StepUntil(Task.Run(static () => { }));
        }
    }
}
