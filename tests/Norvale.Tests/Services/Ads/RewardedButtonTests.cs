/*
 * Drives the buttons that offer a reward for an ad, both the general one and the one on a
 * crossword cell. The constructor starts a game on scripted ads and adds a button whose callback
 * is an Owner that records each call. The tests click, let ScriptedAds end the ad and then compare
 * what the owner or the counters received. Loading takes time, so they wait for IsEnable before a
 * click that should start an ad.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Dialogs.Reward;
using Norvale.Services.Ads;
using Platform.Advertising;

namespace Norvale.Tests;

public sealed class RewardedButtonTests : IDisposable
{
    private readonly ScriptedAds _ads;
    private readonly StartedGame _game;
    private readonly Owner _owner = new();
    private readonly RewardedButton _button;

    public RewardedButtonTests()
    {
        HeadlessHost host = new();
        // Made before the game, which is to find the scripted mediation already in place.
        _ads = new ScriptedAds();
        _game = new StartedGame(host, static () => StartedGame.BeAt(30));
        _button = new RewardedButton(Placement.RewardedWheelFortune, "Watch") { RewardedCallback = _owner };
        _game.Host.Scenes.Kept.Add(_button);
    }

    private static string? Toast => StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()?.NotificationMessage;

    public void Dispose() => _game.Dispose();

    private void WaitUntil(Func<bool> isSo) => ScriptedAds.WaitUntil(_game.Host, isSo);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAnAdWatchedToItsEndIsRewarded(bool isWatched)
    {
        WaitUntil(() => _button.IsEnable);
        Assert.False(_button.LooksOff);
        _button.Click();
        Assert.True(_button is { IsInteractable: false, IsEnable: false }); // the next ad is being fetched
        // A click while the ad is on must do nothing: the end of the test expects one break and
        // one result.
        _button.Click();
        _ads.End(_game.Host, isWatched);
        WaitUntil(() => _owner.Results.Count > 0);
        WaitUntil(() => _button.IsEnable);
        // An ad that was broken off is reported as well, as (false, true), so the owner always
        // learns how it ended.
        Assert.Equal([(isWatched, true)], _owner.Results);
        Assert.Equal((1, true), (_ads.Breaks, _button.IsInteractable));
    }

    [Fact]
    public void WithoutAnAdItSaysWhy()
    {
        // The first ad still arrives and is used up below; it is the load after it that fails and
        // leaves the button without an ad.
        _ads.Mediation.Rewarded.LoadError = new AdError(AdErrorCode.NoFill, "", "", 0, "", new("", "", 0));
        WaitUntil(() => _button.IsEnable);
        _button.Click();
        _ads.End(_game.Host, isWatched: true);
        _game.Host.StepFor(3);
        // The button looks off but still takes clicks, because a click is what brings up the
        // reason.
        Assert.True(_button is { LooksOff: true, IsInteractable: true });
        Assert.False(_button.OnClickResult());
        Assert.Equal("No video right now. Try again later.", Toast);

        // The missing network takes precedence: the load error is still set, but the message
        // changes.
        _game.Host.Device.Reachability = Reachability.None;
        Assert.False(_button.OnClickResult());
        Assert.Equal("No internet connection", Toast);
        Assert.Equal(1, _ads.Breaks);
    }

    [Fact]
    public void ItFollowsTheNetwork()
    {
        WaitUntil(() => _button.IsEnable);
        _game.Host.Device.Reachability = Reachability.None;
        WaitUntil(() => _button.LooksOff);
        // A local network counts as a connection too.
        _game.Host.Device.Reachability = Reachability.LocalNetwork;
        WaitUntil(() => !_button.LooksOff);
    }

    [Fact]
    public void ItHearsOnlyItsOwnPlacement()
    {
        WaitUntil(() => _button.IsEnable);
        _button.ChangePlacement(Placement.RewardedShop);
        // Shows an ad for the placement the button has just left. Its end must not reach the
        // owner, although the button listened to that placement before.
        AdsManager.Instance.Rewarded!.Show(AdsManager.Instance.GetPlacement(AdConst.RewardedWheelFortune)!);
        _ads.End(_game.Host, isWatched: true);
        WaitUntil(() => _button.IsEnable);
        Assert.Empty(_owner.Results);

        // The placement is changed while the button is inactive, and the button has to hear the
        // new one once it is active again.
        _button.Active = false;
        _button.ChangePlacement(Placement.RewardedBonusWords);
        _button.Active = true;
        _button.Click();
        _ads.End(_game.Host, isWatched: true);
        WaitUntil(() => _owner.Results.Count == 1);
    }

    [Fact]
    public void ACellOpensForAnAd()
    {
        StartedGame.Open();
        CellRewardedButton cell = new();
        Player.Screen.CrosswordController.CharacterCellsList.First(static cell => cell.IsHintable).Add(cell);
        int rewards = 0, clicks = 0;
        cell.OnAfterSuccessReward += () => rewards++;
        cell.EventClick += () => clicks++;
        WaitUntil(() => cell.IsEnable && !StartedGame.Dialogs.HasActiveDialog());
        // The first ad is broken off and the second watched, which gives two clicks but only one
        // reward.
        foreach (bool isWatched in new[] { false, true })
        {
            WaitUntil(() => cell.IsEnable);
            _game.Host.Tap(cell);
            _ads.End(_game.Host, isWatched);
        }
        WaitUntil(() => rewards > 0);
        Assert.Equal((1, 2), (rewards, clicks));

        // Nobody tells how an ad for another cell ended, and one for this cell is long.
        CellRewardedButton other = new();
        Player.Screen.CrosswordController.CharacterCellsList.Last(static cell => cell.IsHintable).Add(other);
        // Adds 10 rather than 1, so that a reward given to the wrong cell shows in the total.
        other.OnAfterSuccessReward += () => rewards += 10;
        foreach (CellRewardedButton next in (CellRewardedButton[])[other, cell])
        {
            WaitUntil(() => next.IsEnable);
            _game.Host.Tap(next);
            // The ad stays unanswered for 125 s. The cell that comes after the other one must
            // become enabled again all the same, or the wait above would not end.
            _game.Host.StepFor(125);
        }
        // ShowBreak replaces the pending task, so this ends only the latest ad, the one for the
        // first cell. Rewards go from 1 to 2 and clicks from 2 to 3.
        _ads.End(_game.Host, isWatched: true);
        _game.Host.StepFor(1);
        Assert.Equal((2, 3), (rewards, clicks));
        // Once the view is switched off, a tap no longer counts as a click.
        cell.SwitchView(false);
        _game.Host.Tap(cell);
        _game.Host.Step(2);
        Assert.Equal(3, clicks);
    }

    private sealed class Owner : IRewardedCallback
    {
        public List<(bool IsSuccess, bool FromRewarded)> Results { get; } = [];

        public void RewardCallback(bool isSuccess, bool fromRewarded) => Results.Add((isSuccess, fromRewarded));
    }
}
