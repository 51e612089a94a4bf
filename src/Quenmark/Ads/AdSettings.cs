/*
 * Carries the choices for the start of the ads and lets them be changed in a chain, since each
 * setter alters this object and returns it.
 */
using Ads.Applovin;
using Ads.Enums;
using Ads.Interfaces;

namespace Ads;

/// <summary>The service reads the first two.</summary>
public sealed class AdSettings(
    string sdkKey, AdsUnitIdExternalProvider? adsUnitIdProvider, int autoLoad, bool isTesting, AdLogLevel logLevel, IEnumerable<IAdPlacement> placements)
    : IAdSettings
{
    public string SdkKey { get; private set; } = sdkKey;

    public AdsUnitIdExternalProvider? AdsUnitIdProvider { get; private set; } = adsUnitIdProvider;

    public int AutoLoad { get; private set; } = autoLoad;

    public bool IsTesting => isTesting;

    public AdLogLevel LogLevel => logLevel;

    public IEnumerable<IAdPlacement> Placements => placements;

    /// <summary>
    /// Counts only before the controller's Initialize, which passes the key on at once.
    /// </summary>
    public IAdSettings SetSdkKey(string key)
    {
        SdkKey = key;
        return this;
    }

    /// <summary>
    /// Still counts after Initialize, up to the moment when the controller makes its providers.
    /// </summary>
    public IAdSettings SetAdsUnitIdProvider(AdsUnitIdExternalProvider provider)
    {
        AdsUnitIdProvider = provider;
        return this;
    }

    public IAdSettings SetAutoLoad(int value)
    {
        AutoLoad = value;
        return this;
    }
}
