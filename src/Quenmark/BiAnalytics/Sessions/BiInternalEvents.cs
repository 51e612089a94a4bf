using System.Globalization;
using Quenmark.BiAnalytics.Sending;

namespace Quenmark.BiAnalytics.Sessions;

/// <summary>The client's own events. No filter keeps them back.</summary>
internal sealed class BiInternalEvents(RequestService analytics)
{
    public const string FirstLaunchEvent = "first_launch";
    public const string NewSessionEvent = "new_session";
    public const string EndSessionEvent = "end_session";

    public void SendFirstLaunch() => analytics.SendEvent(FirstLaunchEvent, null);

    public void SendNewSession(bool fromBackground) =>
        analytics.SendEvent(NewSessionEvent, new() { ["state"] = fromBackground ? "background" : "default" });

    /// <summary>The whole record, as it is now.</summary>
    public string GetEndSessionEvent(long seconds) => analytics.HandleEventAndGetJson(
        EndSessionEvent, new() { ["session_duration"] = seconds.ToString(CultureInfo.InvariantCulture) });

    /// <param name="eventData">The record. Nothing is sent when it is empty.</param>
    public void SendEndSession(string eventData) => analytics.AddEventToQueueForSending(eventData);
}
