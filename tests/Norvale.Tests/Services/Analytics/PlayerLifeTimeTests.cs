/*
 * Checks how sessions and time played are counted over launches and pauses. Start puts the life
 * time service into a configured game and runs its setup; the tests then move time and read the
 * reports gathered since the last reading. Stepping the host plays through time, while setting the
 * calendar skips over it.
 */
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;

namespace Norvale.Tests;

public sealed class PlayerLifeTimeTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a restart gives a new game that takes this place; Dispose then ends
    /// the latest one.
    /// </summary>
    private ConfiguredGame _game = Start(new ConfiguredGame());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void SessionsCountAfterAMinute()
    {
        Assert.Equal(["new_session {state: default}", "first_launch"], _game.TakeReports());
        // With these lists empty, the reports below hold the properties alone.
        _game.Settings.AnalyticsSettings.SessionNumberEvents = _game.Settings.AnalyticsSettings.TotalLifeTimeEvents = [];
        _game.Host.StepFor(59);
        Assert.Equal(0, PlayerLifeTimeAnalytics.Instance.SessionNumber);
        Assert.Equal(["nv_total_lifetime 30", "nv_avg_session_len 30"], _game.TakeReports());
        // 59 + 2 seconds pass the full minute at which the session number goes up.
        _game.Host.StepFor(2);
        Assert.Equal(1, PlayerLifeTimeAnalytics.Instance.SessionNumber);
        Assert.Equal(["nv_sessions_number 1", "nv_total_lifetime 60", "nv_avg_session_len 60"], _game.TakeReports());

        _game = Start(_game.Restart());
        Assert.Equal(["new_session {state: default}"], _game.TakeReports());
        _game.Host.StepFor(31);
        // The launches have 60 and 30 seconds on record, so the average is 90 / 2 = 45. The same
        // 90 seconds are the lifetime of 1.5 minutes below.
        Assert.Contains("nv_avg_session_len 45", _game.TakeReports());
        Assert.True(Segment.Instance.ExecuteCondition("[sessions.count] == 2 && [sessions.sum] == 90 && [lifetime] == 1.5 && [dailyactive] == 1"));
    }

    /// <summary>
    /// The two cases stand one second on either side of ten minutes.
    /// </summary>
    [Theory]
    [InlineData(599, new string[0])]
    [InlineData(601, new[] { "new_session {state: background}" })]
    public void ALongAbsenceBeginsANewSession(int seconds, string[] reported)
    {
        // An offset of five hours is far longer than either absence, so mixing local time with UTC
        // would make the shorter one fail.
        _game.Host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(5), "there", "there");
        _game.Host.SetPaused(true);
        _game.TakeReports();
        _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddSeconds(seconds));
        _game.Host.SetPaused(false);
        _game.Host.Step();
        Assert.Equal(["application_resume", .. reported], _game.TakeReports());
    }

    private static ConfiguredGame Start(ConfiguredGame game)
    {
        // Clears what the launch reported before the service exists, so the first reading
        // afterwards begins with the service's own setup.
        game.TakeReports();
        PlayerLifeTimeAnalytics lifeTime = new();
        game.Host.Scenes.Kept.Add(lifeTime);
        game.Host.StepUntil(lifeTime.Setup());
        return game;
    }
}
