using Kiln;

namespace Quenmark.Location;

/// <param name="reportWebRequestExceptions">Whether a failed request is logged as an error, rather than as a plain line.</param>
public sealed class ServiceLoadWebRequest(bool reportWebRequestExceptions) : IServiceLoadWebRequest
{
    private const float Millisecond = 0.001f;

    public async Task<ResponseLoadLocation> Load(IConfigUserGeoRequest config)
    {
        if (config.URLToLookupGeo.Length == 0)
        {
            return new ResponseLoadLocation(WebResult.ConnectionError, 0, "");
        }
        WebReply reply = await Host.Current.Web.Get(config.URLToLookupGeo, GetTimeout(config));
        if (reply.Result == WebResult.ConnectionError)
        {
            Host.Current.Log.Write($"[WebRequest] {reply.Error}", reportWebRequestExceptions ? LogKind.Error : LogKind.Info);
        }
        return new ResponseLoadLocation(reply.Result, reply.Status, reply.Text);
    }

    /// <summary>In whole seconds. None leaves it to the web client.</summary>
    public static TimeSpan GetTimeout(IConfigUserGeoRequest config) =>
        TimeSpan.FromSeconds(MathF.Round(config.TimeoutRequestMs * Millisecond, MidpointRounding.ToEven));
}
