using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Norvale.Tests.RemoteConfig;

namespace Norvale.Tests.Services.Analytics;

public sealed class PlayerLifeTimeTests
{
    [Fact]
    public void SessionsCountAfterAMinute()
    {
        ConfiguredGame game = Start(new ConfiguredGame());
        Assert.Equal(["new_session {state: default}", "first_launch"], game.TakeReports());
        game.Settings.AnalyticsSettings.SessionNumberEvents = game.Settings.AnalyticsSettings.TotalLifeTimeEvents = [];
        game.Host.StepFor(59);
        Assert.Equal(0, PlayerLifeTimeAnalytics.Instance.SessionNumber);
        Assert.Equal(["nv_total_lifetime 30", "nv_avg_session_len 30"], game.TakeReports());
        game.Host.StepFor(2);
        Assert.Equal(1, PlayerLifeTimeAnalytics.Instance.SessionNumber);
        Assert.Equal(["nv_sessions_number 1", "nv_total_lifetime 60", "nv_avg_session_len 60"], game.TakeReports());

        game = Start(game.Restart());
        Assert.Equal(["new_session {state: default}"], game.TakeReports());
        game.Host.StepFor(31);
        Assert.Contains("nv_avg_session_len 45", game.TakeReports());
        Assert.True(Segment.Instance.ExecuteCondition("[sessions.count] == 2 && [sessions.sum] == 90 && [lifetime] == 1.5 && [dailyactive] == 1"));
        game.Dispose();
    }

    [Theory]
    [InlineData(599, new string[0])]
    [InlineData(601, new[] { "new_session {state: background}" })]
    public void ALongAbsenceBeginsANewSession(int seconds, string[] reported)
    {
        using ConfiguredGame game = Start(new ConfiguredGame());
        game.Host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(5), "there", "there");
        game.Host.SetPaused(true);
        game.TakeReports();
        game.Host.Calendar.SetUtcNow(game.Host.Clock.UtcNow.AddSeconds(seconds));
        game.Host.SetPaused(false);
        game.Host.Step();
        Assert.Equal(["application_resume", .. reported], game.TakeReports());
    }

    private static ConfiguredGame Start(ConfiguredGame game)
    {
        game.TakeReports();
        PlayerLifeTimeAnalytics lifeTime = new();
        game.Host.Scenes.Kept.Add(lifeTime);
        game.Host.StepUntil(lifeTime.Setup());
        return game;
    }
}
