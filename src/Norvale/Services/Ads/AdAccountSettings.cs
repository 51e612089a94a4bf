using Kiln;
using QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;
using QuenMark.Utils;

namespace Norvale.Services.Ads;

/// <summary>What the ad services know the game by. The ad units may be replaced by the remote configuration.</summary>
public sealed record AdAccountSettings(
    string SdkKey, string BannerAdUnitId, string InterstitialAdUnitId, string RewardedAdUnitId, AmazonAdSettings Amazon)
{
    private const string Path = "GameData/AdAccountSettings";

    private static readonly HostLocal<AdAccountSettings> One = new(static () => Host.Current.Packaged.LoadJson<AdAccountSettings>(Path));

    public static AdAccountSettings Instance => One.Value;
}
