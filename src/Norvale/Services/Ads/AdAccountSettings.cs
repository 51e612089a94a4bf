using Kiln;
using Newtonsoft.Json;
using QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;

namespace Norvale.Services.Ads;

/// <summary>What the ad services know the game by. The ad units may be replaced by the remote configuration.</summary>
public sealed record AdAccountSettings(
    string SdkKey, string BannerAdUnitId, string InterstitialAdUnitId, string RewardedAdUnitId, AmazonAdSettings Amazon)
{
    private const string Path = "GameData/AdAccountSettings";

    private static readonly HostLocal<AdAccountSettings> One = new(static () => JsonConvert.DeserializeObject<AdAccountSettings>(
        Host.Current.Packaged.ReadText(Path) ?? throw new FileNotFoundException($"{Path} is not packaged."))!);

    public static AdAccountSettings Instance => One.Value;
}
