using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Dialogs.Reward;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class FinalScreenRewardTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptedAds _ads = new();
    private readonly StartedGame _game;

    public FinalScreenRewardTests() => _game = new StartedGame(_host, static () => StartedGame.BeAt(43));

    public void Dispose() => _game.Dispose();

    /// <summary>Level 44 earns a gift of 25 coins.</summary>
    [Fact]
    public void ItPaysOnceAndAGiftMakesItWorthMore()
    {
        FinalScreenRewardedButton button = PlayLevel();
        Assert.Equal(("+15", Placement.RewardedButtonFinalScreen), (button.Caption!.Text, button.Placement));
        Assert.Empty(ScreenFaults.Find(_host));
        int coins = Player.Coins;
        Watch(button, isWatched: false);
        Watch(button, isWatched: true);
        WaitUntil(() => button.Alpha == 0);
        Assert.Equal(coins + 15, Player.Coins);
        button.Click();
        Assert.Equal(2, _ads.Breaks);

        GoOn();
        button = PlayLevel();
        WaitUntil(() => button.Caption!.Text == "+40");
        Assert.Equal(Placement.RewardedIncreaserFinalScreen, button.Placement);
        Assert.Empty(ScreenFaults.Find(_host));
        coins = Player.Coins;
        Watch(button, isWatched: true);
        WaitUntil(() => Player.Coins == coins + 40);

        GoOn();
        button = PlayLevel();
        Assert.Equal(("+15", Placement.RewardedButtonFinalScreen), (button.Caption!.Text, button.Placement));
    }

    [Fact]
    public void AnyGiftBringsAnIncreaseOfItsOwn()
    {
        LevelCompleteProgressbarSettings gift = GameSettings.Instance.LevelCompleteProgressbarSettings;
        gift.SmallGift.Rewards = [new() { Type = PlayerItem.Lamp, Amount = 2 }];
        RewardedButtonFinalScreenSettings settings = GameSettings.Instance.RewardedButtonFinalScreenSettings;
        (settings.IncreaseByProgressBarSmallGift, settings.IncreaseRewardValue.Amount) = (false, 7);
        ConfiguredGame.Keep(gift);
        settings.UnlockLevel++; // a file counts from 1
        ConfiguredGame.Keep(settings);
        PlayLevel();
        GoOn();
        int lamps = PlayerInventory.Instance.CloudPlayerData.Hints.HintCount(PlayerItem.Lamp);
        FinalScreenRewardedButton button = PlayLevel();
        WaitUntil(() => button.Caption!.Text == "+22");
        Assert.Equal((Placement.RewardedIncreaserFinalScreen, lamps + 2), (button.Placement, PlayerInventory.Instance.CloudPlayerData.Hints.HintCount(PlayerItem.Lamp)));
        Assert.Empty(ScreenFaults.Find(_host));
    }

    private FinalScreenRewardedButton PlayLevel()
    {
        _game.PlayLevel();
        WaitUntil(static () => StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>() is { TakesInput: not false, ShowDialogAnimationIsPlaying: false });
        return _host.Stage.Find<FinalScreenRewardedButton>()!;
    }

    private void GoOn()
    {
        StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>()!.FindAll<PushButton>()[^1].Click();
        WaitUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
    }

    private void Watch(FinalScreenRewardedButton button, bool isWatched)
    {
        WaitUntil(() => button.IsEnable);
        _host.Tap(button);
        _ads.End(_host, isWatched);
    }

    private void WaitUntil(Func<bool> isSo) => ScriptedAds.WaitUntil(_host, isSo);
}
