/*
 * Names the fields for an event's name and its data.
 */
namespace Quenmark.BiAnalytics.Records;

internal static class BiEventKeys
{
    public const string EventName = "event_name";
    public const string EventData = "event_data";
}
