namespace QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;

/// <summary>What the bidding partner knows the game and its places for ads by.</summary>
public sealed record AmazonAdSettings(
    string AppId = "",
    string BannerSlotId = "",
    string BannerTabletSlotId = "",
    string InterstitialSlotId = "",
    string InterstitialVideoSlotId = "",
    string RewardedVideoSlotId = "");
