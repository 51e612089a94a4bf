/*
 * Picks the records named tutorial_info from the first analytics provider and yields their "step"
 * values in recorded order, read anew at each access.
 */
using Norvale.Services.Analytics;

namespace Norvale.Tests;

internal static class TutorialSteps
{
    /// <summary>What analytics has heard of tutorials.</summary>
    public static string[] Told =>
    [
        .. ((RecordingAnalyticsProvider)AnalyticsController.Instance.Providers[0]).Records
            .Where(static record => record.Name == "tutorial_info")
            .Select(static record => (string)((Dictionary<string, object?>)record.Value!)["step"]!),
    ];
}
