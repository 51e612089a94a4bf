/*
 * Checks how the player's ids are gathered from the analytics services and handed on to the
 * records, the user id and the player segments. One test restarts the game to see that the id is
 * kept; the other puts a single refusing object in the place of both outside services. RequestIds
 * gives a task, and the host is stepped until it finishes.
 */
using Kiln;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Platform.Metrics;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Tests;

public sealed class UserIdTests
{
    [Fact]
    public void AnInstallationKeepsItsIdAndEverybodyHearsOfIt()
    {
        Reports reports = new();
        string id = Request(reports);
        Assert.Equal(32, id.Length);
        Assert.Equal([$"nv_am_device_id {id}"], reports.Take());
        Assert.Equal(id, Segment.Instance.Get<StringAttribute>(AttributeNames.DeviceId).Value);
        Assert.Equal(
            [$"nv_am_device_id {id}", $"user {id}", $"nv_am_device_id = {id}", "nv_af_player_id = "], Reports.Calls);

        reports = reports.Restart(TimeSpan.FromDays(1));
        Assert.Equal(id, Request(reports));
        reports.Dispose();
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("first", "first")]
    public void ServicesThatRefuseKeepNobodyWaiting(string? answer, string expected)
    {
        using HeadlessHost host = new();
        Services services = new(answer);
        (OutsideServices.Current.CloudAnalytics, OutsideServices.Current.AppMetrics) = (services, services);
        AnalyticsController analytics = new();
        host.Scenes.Kept.Add(analytics);
        host.StepUntil(analytics.Setup());
        Task ids = analytics.UserIdProvider.RequestIds();
        host.Step(5);
        Assert.False(ids.IsCompleted); // player segments are not there yet
        host.StepUntil(new Segment().Setup());
        host.StepUntil(ids);
        // Asking again hands back the same task, so the repeated requests in this test reach the
        // service once.
        Assert.Same(ids, analytics.UserIdProvider.RequestIds());
        // A null device id and the failed instance id both end as empty strings and not as
        // exceptions.
        Assert.Equal((expected, ""), (analytics.UserIdProvider.RequestAppMetricaId().Result, analytics.UserIdProvider.FirebaseID.Value));
        Assert.Equal(expected, Segment.Instance.Get<StringAttribute>(AttributeNames.DeviceId).Value);
        Assert.Equal(1, services.Requests);
    }

    /// <summary>
    /// The id is read after the task has finished, since StepUntil runs the frames that the request
    /// needs.
    /// </summary>
    private static string Request(Reports reports)
    {
        reports.Host.StepUntil(reports.Controller.UserIdProvider.RequestIds());
        return reports.Controller.UserIdProvider.AppmetricaID.Value;
    }

    /// <summary>
    /// Answers at once with the given device id and an error beside it, so "first" shows that an id
    /// is taken even when an error comes with it. The instance id is a task that has already
    /// failed, so no time passes before the refusal.
    /// </summary>
    private sealed class Services(string? deviceId) : ICloudAnalytics, IAppMetrics
    {
        public int Requests { get; private set; }

        public Task<string> GetAppInstanceId() => Task.FromException<string>(new TimeoutException());

        public void RequestDeviceId(Action<string?, string?> answer)
        {
            Requests++;
            answer(deviceId, "refused");
        }

        public void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null)
        {
        }

        public void ReportEvent(string name, IReadOnlyDictionary<string, object?>? parameters = null)
        {
        }

        public void SendEventsBuffer()
        {
        }

        public void SetProfileAttribute(string name, object value)
        {
        }

        public void AddToProfileCounter(string name, int delta)
        {
        }

        public void ReportRevenue(AppRevenue revenue)
        {
        }

        public void SetUserProperty(string name, string value)
        {
        }
    }
}
