using System.Numerics;
using Ads.Enums;
using Norvale.Looks;

namespace Norvale.Services.Ads;

/// <summary>A button for ads that come from elsewhere: it decides itself what it shows and says.</summary>
public abstract class BaseAdsButton(Placement placement, Tone tone, Vector2 size, float? radius, float edgeHeight)
    : RewardedButton(placement, tone, size, radius, edgeHeight)
{
    protected abstract void UpdateView();

    protected abstract override void ShowAds();

    protected abstract override void ShowNoAdsNotify();

    protected abstract override void ShowNoInternetNotify();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateView();
    }

    protected override void OnRewardedClick() => ShowRewarded();

    protected override void TrackChange(AdStates state)
    {
    }
}
