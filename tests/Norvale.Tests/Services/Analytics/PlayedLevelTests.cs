using Norvale.Services.Analytics;
using Norvale.Tests.Scenes;

namespace Norvale.Tests.Services.Analytics;

public sealed class PlayedLevelTests
{
    /// <summary>Some services count levels by this order.</summary>
    [Fact]
    public void ALevelTellsItsStoryInOrder()
    {
        string[] story =
        [
            "level_info", "en", "level_started", "level_start", "nv_user_level",
            "level_info", "en", "level_completed", "level_complete", "level_complete_20", "miles_income",
        ];
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        var provider = (RecordingAnalyticsProvider)AnalyticsController.Instance.Providers[0];
        provider.Clear();
        game.PlayLevel();
        game.Host.Step();
        Assert.Equal(story, provider.Records
            .Where(record => story.Contains(record.Name) && !record.ToString().Contains("use_hint:", StringComparison.Ordinal))
            .Select(static record => record.Name));
    }
}
