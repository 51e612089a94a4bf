using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>The account at the attribution service.</summary>
/// <param name="AppsFlyerId">The developer's key. It must not be logged.</param>
public sealed record AttributionSettings(string AppsFlyerId, string ApiHost)
{
    private const string Path = "GameData/AttributionSettings";

    public static AttributionSettings Load() => Host.Current.Packaged.LoadJson<AttributionSettings>(Path);
}
