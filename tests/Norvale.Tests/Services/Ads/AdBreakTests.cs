/*
 * Plays a rewarded ad on the card that the running game puts on its own stage, once until it pays
 * and once cut short by the back key. Both tests begin with Open, which shows the ad and hands
 * back a list that the placement's OnResult event goes on filling. The test then waits on that
 * list and checks that exactly one result arrived.
 */
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class AdBreakTests : IDisposable
{
    private readonly StartedGame _game = new(prepare: static () => StartedGame.BeAt(30));

    private HeadlessHost Host => _game.Host;

    private AdBreakCard? Card => Host.Stage.Find<AdBreakCard>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ItTellsWhatItIsAndPaysAtItsEnd()
    {
        List<AdResults> results = Open();
        Assert.Empty(ScreenFaults.Find(Host));
        PushButton reward = Card!.FindAll<PushButton>()[^1];
        Assert.Equal((false, "Reward in 5 s"), (reward.IsInteractable, reward.Caption!.Text));
        double gameTime = Host.Clock.Time;
        ScriptedAds.WaitUntil(Host, () => reward.IsInteractable);
        // WaitUntil steps the host through the whole countdown, yet the game clock has to stand
        // still behind the card.
        Assert.Equal(gameTime, Host.Clock.Time);
        Assert.Empty(ScreenFaults.Find(Host));
        Host.Tap(reward);
        ScriptedAds.WaitUntil(Host, () => results.Count > 0);
        Assert.Equal([AdResults.Success], results);
        Assert.Null(Card);
        Host.Step(2);
        Assert.True(Host.Clock.Time > gameTime);
    }

    [Fact]
    public void TheBackKeyEndsItEarlyAndLeavesTheGameAlone()
    {
        List<AdResults> results = Open();
        Host.Keyboard.Post(Key.Back);
        ScriptedAds.WaitUntil(Host, () => results.Count > 0);
        Assert.Equal([AdResults.Fail], results);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
    }

    private List<AdResults> Open()
    {
        IAdPlacement placement = AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!;
        List<AdResults> results = [];
        // Subscribed before Show, so that no result can be missed.
        placement.OnResult += results.Add;
        ScriptedAds.WaitUntil(Host, () => placement.CanShow);
        AdsManager.Instance.Rewarded!.Show(placement);
        ScriptedAds.WaitUntil(Host, () => Card is not null);
        Host.StepFor(0.5f);
        return results;
    }
}
