/*
 * Checks how the game's start deals with the cloud service, once when it starts and once when it
 * fails. Start brings up advertisements, saves and then FirebaseManager on a headless host, and
 * the tests step that host until a configuration fetch is attempted, or for a fixed time when none
 * is expected.
 */
using Norvale.Services;
using Norvale.Services.Ads;
using Norvale.Services.Firebase;
using Norvale.Services.Saves;
using Platform.Cloud;

namespace Norvale.Tests;

public sealed class FirebaseManagerTests
{
    [Fact]
    public void FetchesTheConfigurationOnceTheCloudIsThere()
    {
        using ConfiguredGame game = new();
        Start(game);
        Assert.False(FirebaseManager.DependenciesCheckFinished); // the game goes on meanwhile
        game.Host.StepUntil(() => game.Manager.ConfigsLastFetchAttemptNumber > 0);
        Assert.True(FirebaseManager.DependenciesCheckFinished);
        Assert.True(OutsideServices.Current.Cloud.CollectsCrashReports);
    }

    [Theory]
    [InlineData(250)]
    [InlineData(40)]
    public void ACloudThatDoesNotStartIsReportedAndTheGamePlaysOn(int messageLength)
    {
        using ConfiguredGame game = new();
        string message = new('x', messageLength);
        OutsideServices.Current.Cloud = new LocalCloudApp { Failure = new InvalidOperationException(message) };
        Start(game);
        game.Host.StepFor(10);
        string report = Assert.Single(game.TakeReports(), static report => report.StartsWith("configs_ready"));
        Assert.Contains("fb_before_fetch_exception", report);
        // The report's own marker holds one x, in "exception", so it is taken off the count. A
        // message of 250 letters must arrive cut to 100, and one of 40 arrives whole.
        Assert.Equal(Math.Min(100, messageLength), report.Count(static letter => letter == 'x') - "fb_before_fetch_exception".Count(static letter => letter == 'x'));
        Assert.False(FirebaseManager.DependenciesCheckFinished);
        Assert.Equal(0, game.Manager.ConfigsLastFetchAttemptNumber);
    }

    private static void Start(ConfiguredGame game)
    {
        // Each setup is stepped to its end before the next one begins, with FirebaseManager last.
        game.Host.StepUntil(new AdsManager().Setup());
        game.Host.StepUntil(new SaveManager().Setup());
        game.Host.StepUntil(new FirebaseManager().Setup());
    }
}
