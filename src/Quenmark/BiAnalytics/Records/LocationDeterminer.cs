/*
 * Looks up the player's country over the web and keeps it in a shared static value, which starts
 * as Unknown. A known country is returned without a request; otherwise one is sent, and its JSON
 * answer replaces the shared value. A failed request or unreadable JSON leaves that value as it
 * was, so a later call can ask again.
 */
using Kiln;
using Newtonsoft.Json;

namespace Quenmark.BiAnalytics.Records;

/// <summary>Asks a service for the player's country. One good answer is enough for the whole run.</summary>
internal sealed class LocationDeterminer
{
    private static readonly HostLocal<LocationInfo> Shared = new();

    /// <summary>
    /// Making another instance forgets the country already found.
    /// </summary>
    public LocationDeterminer() => Shared.Value = LocationInfo.GetUnknown();

    public Task<string> DetermineUserLocation(string url, int timeoutSeconds) =>
        Shared.Value.IsUnknown() ? GetUserLocation(url, timeoutSeconds) : Task.FromResult(Shared.Value.country ?? "");

    public async Task<string> GetUserLocation(string url, int timeoutSeconds)
    {
        WebReply reply = await Host.Current.Web.Get(url, TimeSpan.FromSeconds(timeoutSeconds));
        string problem = reply.Error;
        if (reply.IsSuccess)
        {
            try
            {
                Shared.Value = JsonConvert.DeserializeObject<LocationInfo?>(reply.Text) ?? LocationInfo.GetUnknown();
            }
            catch (JsonException failure)
            {
                problem = failure.Message;
            }
        }
        // A device without a connection logs nothing here.
        if (problem.Length > 0 && Host.Current.Device.Reachability != Reachability.None)
        {
            Host.Current.Log.Write($"The player's country is not known yet. {problem}", LogKind.Error);
        }
        return Shared.Value.country ?? "";
    }
}
