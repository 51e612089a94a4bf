namespace Norvale.RemoteConfig;

/// <summary>The ids under which ads are asked for, each with a key of its own.</summary>
public sealed class SingleParamsAdvertisingSettings : BaseRemoteConfigSettingsGeneric<SystemSettings>
{
    [RemoteConfigSetting("nv_ad_unit_id_banner")]
    public string? BannerAdUnitId { get; set; }

    [RemoteConfigSetting("nv_ad_unit_id_inter")]
    public string? InterstitialAdUnitId { get; set; }

    [RemoteConfigSetting("nv_ad_unit_id_rewarded")]
    public string? RewardedAdUnitId { get; set; }
}
