using Kiln;
using Norvale.Services;
using Platform.Advertising;

namespace Norvale.Tests;

/// <summary>Local ads that nobody has to sit through: each is over as soon as the test says how it ends.</summary>
internal sealed class ScriptedAds : IAdScreen
{
    private TaskCompletionSource<bool> _break = new();

    public ScriptedAds() => OutsideServices.Current.Ads = Mediation = new LocalAdMediation(this);

    public LocalAdMediation Mediation { get; }

    public int Breaks { get; private set; }

    public bool IsOn { get; private set; }

    public BannerPlace? Banner { get; private set; }

    /// <summary>Fetching an ad takes both game time and other threads.</summary>
    public static void WaitUntil(HeadlessHost host, Func<bool> isSo) => host.StepUntil(Wait.Until(isSo));

    /// <summary>Waits for the ad and ends it.</summary>
    public void End(HeadlessHost host, bool isWatched)
    {
        WaitUntil(host, () => IsOn);
        host.Step();
        IsOn = false;
        _break.SetResult(isWatched);
    }

    Task<bool> IAdScreen.ShowBreak(bool isRewarded)
    {
        (Breaks, IsOn, _break) = (Breaks + 1, true, new TaskCompletionSource<bool>());
        return _break.Task;
    }

    void IAdScreen.ShowBanner(BannerPlace place) => Banner = place;

    void IAdScreen.HideBanner() => Banner = null;
}
