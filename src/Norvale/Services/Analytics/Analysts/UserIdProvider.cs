/*
 * Collects the ids that three measuring services give this installation and passes them on to
 * analytics, the segment and the crash reporter. Each public request stores its task, so later
 * callers share the first run and its result. RequestIds starts all three, waits for them and then
 * distributes the values. The Data properties hold an empty text until an answer is in.
 */
using Kiln;
using Norvale.Data;
using Norvale.Services.Segmentation;
using Platform.Metrics;
using Quenmark.UserSegmentation.Attribution.Attributes;
using QuenMark.Utils.KilnData;

namespace Norvale.Services.Analytics;

/// <summary>What the services that measure know this installation by. Each is asked once, and whoever asks here gets that answer.</summary>
public sealed class UserIdProvider(AnalyticsAggregator aggregator)
{
    private const string ProfileAppmetricaDeviceIdProperty = "nv_am_device_id";
    private const string CrashlyticsAppsflyerIdProperty = "nv_af_player_id";

    private Task? _requestIdsTask;
    /// <summary>
    /// Assigned at the first request and never reset, so a failed or empty answer is not asked for
    /// again.
    /// </summary>
    private Task<string>? _requestFirebaseIdTask, _requestAppMetricaIdTask, _requestAppsflyerIdTask;

    public Data<string> AppmetricaID { get; } = new("");

    public Data<string> AppsflyerID { get; } = new("");

    public Data<string> FirebaseID { get; } = new("");

    private static AnalyticsController Analytics => AnalyticsController.Instance;

    /// <summary>Ends when all ids are known and have been passed on.</summary>
    public Task RequestIds() => _requestIdsTask ??= RequestIdsTask();

    /// <summary>The id of the cloud's analytics, or nothing if it refused.</summary>
    public Task<string> RequestFirebaseId() => _requestFirebaseIdTask ??= RequestFirebaseIdTask();

    public Task<string> RequestAppMetricaId() => _requestAppMetricaIdTask ??= RequestAppMetricaIdTask();

    /// <summary>The service answers at once, so ask when it has started.</summary>
    public Task<string> RequestAppsflyer() => _requestAppsflyerIdTask ??= RequestAppsflyerIdTask();

    private async Task RequestIdsTask()
    {
        // A refused cloud id does not fail this, as it ends in an empty text. An answer that does
        // not come keeps everything below waiting.
        await Task.WhenAll(RequestFirebaseId(), RequestAppMetricaId(), RequestAppsflyer());
        string deviceId = AppmetricaID.Value;
        // Done before the wait for the segment, so these two reports do not depend on it.
        OutsideServices.Current.CloudAnalytics.SetUserProperty(ProfileAppmetricaDeviceIdProperty, deviceId);
        aggregator.TrackProperty(ProfileAppmetricaDeviceIdProperty, deviceId);
        // The ids may be known before the segment exists, and the next line needs its instance.
        await Wait.Until(static () => !Segment.IsNull);
        Segment.Instance.Get<StringAttribute>(AttributeNames.DeviceId).SetValue(deviceId);
        ICrashReporter crashes = OutsideServices.Current.CrashReporter;
        crashes.SetUserId(deviceId);
        crashes.SetCustomKey(ProfileAppmetricaDeviceIdProperty, deviceId);
        crashes.SetCustomKey(CrashlyticsAppsflyerIdProperty, AppsflyerID.Value);
        Analytics.TrackCrashlyticsCurrentLevelProperty(GameLevelData.Current.TotalUnlockedLevelId);
    }

    private async Task<string> RequestFirebaseIdTask()
    {
        try
        {
            FirebaseID.Value = await OutsideServices.Current.CloudAnalytics.GetAppInstanceId();
        }
        catch (Exception failure)
        {
            // Swallowed after the warning: the caller gets the empty starting value, and
            // RequestIds can go on with the other ids.
            Host.Current.Log.Write($"The cloud's analytics gave no id. {failure.Message}", LogKind.Warning);
        }
        return FirebaseID.Value;
    }

    private async Task<string> RequestAppMetricaIdTask()
    {
        // Turns the callback into a task. The option keeps the code that awaits it from running
        // inside the service's callback.
        TaskCompletionSource<string> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
        // The property is set before the task ends, so whoever awaits the task can read it. A null
        // id becomes an empty text, and TrySetResult tolerates a second callback.
        OutsideServices.Current.AppMetrics.RequestDeviceId((id, _) => answer.TrySetResult(AppmetricaID.Value = id ?? ""));
        return await answer.Task;
    }

    /// <summary>
    /// Reads the id at the moment of the call. The task is kept, so an id read too early would stay
    /// as it was.
    /// </summary>
    private Task<string> RequestAppsflyerIdTask() => Task.FromResult(AppsflyerID.Value = OutsideServices.Current.Attribution.Id);
}
