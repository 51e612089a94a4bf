namespace QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;

/// <summary>The ids of the game and its ad slots at the bidding partner.</summary>
public sealed record AmazonAdSettings(
    string AppId = "",
    string AmazonBannerSlotId = "",
    string AmazonBannerTabletSlotId = "",
    string AmazonInterstitialSlotId = "",
    string AmazonInterstitialVideoSlotId = "",
    string AmazonRewardedVideoSlotId = "");
