/*
 * Settings that the controller reads during the start; each setter returns settings, so calls can
 * be chained.
 */
using Ads.Applovin;

namespace Ads.Interfaces;

public interface IAdSettings
{
    string SdkKey { get; }

    AdsUnitIdExternalProvider? AdsUnitIdProvider { get; }

    IAdSettings SetSdkKey(string key);

    IAdSettings SetAdsUnitIdProvider(AdsUnitIdExternalProvider provider);

    IAdSettings SetAutoLoad(int autoLoad);
}
