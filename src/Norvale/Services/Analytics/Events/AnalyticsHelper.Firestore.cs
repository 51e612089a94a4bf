/*
 * Reports sign-in and sign-out of the cloud account to the aggregator; both carry the caller's
 * source, but only the sign-in carries the user id.
 */
namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>The player's account in the cloud.</summary>
    public static class Firestore
    {
        public static void TrackFirestoreSingIn(string userId, string source) =>
            Aggregator.TrackEvent("firestore_signin", new() { ["user_id"] = userId, ["source"] = source });

        public static void TrackFirestoreSingOut(string source) => Aggregator.TrackEvent("firestore_signout", Map("source", source));
    }
}
