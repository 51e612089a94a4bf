namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>For looking into something for a while: add a name, report its value, and take both away again.</summary>
    public static class Debug
    {
        public enum ParameterName;

        public static void Track(ParameterName name, object value) => Aggregator.TrackEvent("_debug", Map(name.ToString(), value));
    }
}
