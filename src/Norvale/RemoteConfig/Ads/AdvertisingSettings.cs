using System.ComponentModel.DataAnnotations;
using Norvale.Services.Ads;

namespace Norvale.RemoteConfig;

/// <summary>How often ads may interrupt.</summary>
[RemoteConfigSetting("nv_ads_settings", LocalePath = "Ads")]
public sealed class AdvertisingSettings : BaseRemoteConfigSettingsGeneric<AdvertisingSettings>
{
    /// <summary>The id of the first level with a banner.</summary>
    [Required, LevelNumber] public int BannerUnlockLevelId;

    /// <summary>A new player sees no banner before.</summary>
    [Required] public TimeSpan FirstSessionBannerDelay;

    /// <summary>The id of the first level with interstitials.</summary>
    [Required, LevelNumber] public int InterstitialUnlockLevelId;

    [Required] public TimeSpan FirstSessionInterstitialDelay;

    /// <summary>The least time between two interstitials.</summary>
    [Required] public TimeSpan InterstitialDelay;

    [Required] public TimeSpan InterstitialDelayAfterRewarded;

    /// <summary>Names of the ad placements that may show interstitials.</summary>
    [Required] public List<string> AvailableInterstitialPlacements = [];

    internal override IEnumerable<string> FindSlips() => AvailableInterstitialPlacements
        .Where(static name => !AdConst.Interstitials.Contains(name))
        .Select(static name => $"There is no interstitial '{name}', only {string.Join(" and ", AdConst.Interstitials)}.");

    public bool IsInterstitialPlacementAvailable(string placement) => AvailableInterstitialPlacements.Contains(placement);
}
