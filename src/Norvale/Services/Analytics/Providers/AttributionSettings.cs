using Kiln;
using Newtonsoft.Json;

namespace Norvale.Services.Analytics;

/// <summary>The account at the attribution service.</summary>
/// <param name="AppsFlyerId">The developer's key. It belongs into no log.</param>
public sealed record AttributionSettings(string AppsFlyerId, string ApiHost)
{
    private const string Path = "GameData/AttributionSettings";

    public static AttributionSettings Load() => JsonConvert.DeserializeObject<AttributionSettings>(
        Host.Current.Packaged.ReadText(Path) ?? throw new FileNotFoundException($"{Path} is not packaged."))!;
}
