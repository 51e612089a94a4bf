namespace Quenmark.BiAnalytics.Records;

/// <summary>The three parts of a record.</summary>
internal static class BiContainerKeys
{
    public const string System = "main_data";
    public const string State = "state";
    public const string Event = "event_data";
}
