/*
 * Fetches the place within a time limit by racing the web request against a timer. The task that
 * ends first decides: a parsed place, or null for a timeout or failed request.
 */
using Kiln;

namespace Quenmark.Location;

public sealed class ServiceLoadLocation(IParserUserGeoLocation parserUserGeoLocation, IServiceLoadWebRequest serviceLoadWebRequest) : IServiceLoadLocation
{
    /// <summary>
    /// The first await yields the finished task, the second its result or exception. The other task
    /// runs on and its result is dropped.
    /// </summary>
    public async Task<IModelUserGeoLocation?> LoadUserLocation(IConfigUserGeoRequest config) =>
        await await Task.WhenAny(LoadFromServer(config), WaitTimeout(config));

    private async Task<IModelUserGeoLocation?> LoadFromServer(IConfigUserGeoRequest config)
    {
        ResponseLoadLocation response = await serviceLoadWebRequest.Load(config);
        return response.Result == WebResult.Success ? parserUserGeoLocation.Parse(response.Text) : null;
    }

    private static async Task<IModelUserGeoLocation?> WaitTimeout(IConfigUserGeoRequest config)
    {
        // The float divisor keeps the fraction: 2500 ms waits 2.5 seconds.
        await Wait.RealSeconds(config.TimeoutRequestMs / 1000f);
        return null;
    }
}
