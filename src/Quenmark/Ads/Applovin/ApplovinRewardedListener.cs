/*
 * Turns the service's calls about a rewarded ad into states, results and events; Success waits for
 * the reward, and _callResult remembers from display to close that a result is still owed.
 */
using Ads.Abstract;
using Ads.Enums;
using Platform.Advertising;

namespace Ads.Applovin;

public sealed class ApplovinRewardedListener : BaseMonoAdListener
{
    /// <summary>An ad is on, and the player has not earned its reward yet.</summary>
    private bool _callResult;

    public ApplovinRewardedListener(IFullscreenAds ads)
    {
        ListenToLoading(ads);
        ads.Displayed += ad => Post(() =>
        {
            _callResult = true;
            Tell(AdStates.NotReady);
            Tell(AdEvents.Shown);
            TellRevenue(ad);
        });
        ads.DisplayFailed += (_, _) => Post(() => Tell(AdResults.Fail));
        ads.RewardReceived += _ => Post(() =>
        {
            _callResult = false;
            Tell(AdResults.Success);
        });
        ads.Hidden += _ => Post(OnHidden);
    }

    private void OnHidden()
    {
        // Closed without a reward, the flag is still set and Fail is told; a reward before the
        // close has cleared it.
        if (_callResult)
        {
            Tell(AdResults.Fail);
        }
        _callResult = false;
        Tell(AdEvents.Hide);
    }
}
