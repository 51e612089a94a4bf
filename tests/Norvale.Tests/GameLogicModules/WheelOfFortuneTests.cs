/*
 * Drives the wheel of fortune in a started game and checks its opening level, payouts, recovery of
 * spins, odds and growing rewards. The tests put a player at a level, spin without the animation
 * and then read coins, button states and slot amounts. Spins change the state of the player and
 * the wheel, so the steps within a test build on each other and cannot be reordered.
 */
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;

namespace Norvale.Tests;

public sealed class WheelOfFortuneTests
{
    /// <summary>
    /// Looked up again at each use, so that after a restart within a test it reaches the instance
    /// that is current then.
    /// </summary>
    private static WheelOfFortuneLogicModule Wheel => GameLogic.Instance.WheelOfFortune;

    [Theory]
    [InlineData(17, false)]
    [InlineData(18, true)]
    public void OpensAtItsLevel(int level, bool isOpen)
    {
        using StartedGame game = new(prepare: () => StartedGame.BeAt(level));
        // The level gates the entry icon alone: at 17 the free spin is already active behind a
        // hidden icon.
        Assert.Equal((isOpen, true), (Wheel.IsEntryIconActive, Wheel.IsFreeSpinButtonActive));
    }

    [Fact]
    public void ASpinIsPaidOnceAndComesBackWithTimeWhateverHappensToTheGame()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        int before = Player.Coins;
        Assert.Equal(4, Spin()); // the first one is planned
        Assert.Equal((before + 100, true), (Player.Coins, Wheel.NeedShowTimerInDialogUnderWheel));

        using StartedGame killed = new(game.Host.Restart(TimeSpan.FromHours(5), isKilled: true));
        Assert.Equal((before + 100, false), (Player.Coins, Wheel.IsFreeSpinButtonActive));
        // Winning slot 4 raised its next reward from 100 to 120, and the raise has to survive the
        // killed game. Once the spins have recovered, the same slot is back at 100.
        Assert.Equal("120", WheelOfFortuneLogicModule.GetSlotRewardAmountText(Wheel.GetActualRewardsSlotsData().Slots[4]));
        // The five hours away have counted: about 15 are left of a recovery of about 20.
        Assert.InRange(Wheel.FreeSpinsRecoveryTimer!.TotalTime.TotalHours, 14.9, 15);

        using StartedGame nextDay = new(killed.Host.Restart(TimeSpan.FromHours(14.99)));
        Assert.False(Wheel.IsFreeSpinButtonActive);
        bool isRecovered = false;
        Wheel.OnAllSpinsAreRecovered += () => isRecovered = true;
        // At most 15 - 14.99 = 0.01 hours, or 36 seconds, are left, so 40 seconds cross the end
        // while the game runs. The handler has to be attached before this step to hear it.
        nextDay.Host.StepFor(40);
        Assert.Equal((true, true, null), (isRecovered, Wheel.IsFreeSpinButtonActive, Wheel.FreeSpinsRecoveryTimer));
        Assert.False(Wheel.IsDialogShowedOnPlacementsAfterSpinsRecovery);
        Assert.Equal("100", WheelOfFortuneLogicModule.GetSlotRewardAmountText(Wheel.GetActualRewardsSlotsData().Slots[4]));
    }

    [Fact]
    public void RewardedSpinsFollowTheFreeOnesAndThenAllAreSent()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        int sent = 0;
        Wheel.OnAllSpinsAreSent += () => sent++;
        Spin(fromRewarded: true); // costs nothing yet
        Assert.True(Wheel.IsFreeSpinButtonActive);
        Assert.EndsWith("0 of 2 used", Wheel.GetRewardedButtonText());
        Spin();
        Assert.True(Wheel.IsRewardedSpinButtonActive);
        Spin(fromRewarded: true);
        // One free and one rewarded spin are gone, but the second rewarded one is left, so the
        // event has to wait for it.
        Assert.Equal(0, sent);
        Assert.EndsWith("1 of 2 used", Wheel.GetRewardedButtonText());
        Spin(fromRewarded: true);
        Assert.Equal((1, false, false, true), (sent, Wheel.IsFreeSpinButtonActive, Wheel.IsRewardedSpinButtonActive, Wheel.NeedShowTimerOnEntryIcon));
    }

    [Fact]
    public void TheWheelStopsAsOftenAsTheChancesSay()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        Wheel.SetTutorialData(new WheelOfFortuneTutorialData { TutorialRewardsForFirstRecoveryCycle = [99] }); // no such slot: drawn like the others
        const int Spins = 4000;
        int[] wins = new int[8];
        WheelOfFortuneSlotsData slots = Wheel.GetActualRewardsSlotsData();
        for (int i = 0; i < Spins; i++)
        {
            Wheel.SpendSpinAndGiveRewardsWithoutAnimation(false, slots, isSlotsInfoOutdated: true, i, out int slot, null);
            wins[slot]++;
        }
        List<ItemChanceInfo> chances = Wheel.GetChanceItemsInfo();
        Assert.Equal(100, chances.Sum(static row => row.Chance), 0.01f);
        // Turns counts into percentages, 1000 wins of 4000 giving 25, and sorts them, because the
        // chances are compared by rank and not by slot number. The list of chances must therefore
        // come with the highest first.
        IEnumerable<float> found = wins.Select(static count => count * 100f / Spins).OrderDescending();
        // At 4000 spins a share of 50% strays by about 0.8 points as a standard deviation, so 2.5
        // points leave room for chance.
        Assert.All(found.Zip(chances), static pair => Assert.Equal(pair.Second.Chance, pair.First, 2.5f));
        Assert.Equal(["25", "50", "1"], chances.Take(3).Select(static row => row.AmountText));
    }

    [Fact]
    public void AWinRaisesTheNextOneOfItsSlotStepByStep()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        WheelOfFortuneSlotInfo slot = new()
        {
            Reward = { Rewards = [new StoreContainer { Type = PlayerItem.Coins, Amount = 50 }] },
            RewardAmountBoostComponents = new()
            {
                ["IncreasingRewardAmountBooster"] = new IncreasingRewardAmountBoosterComponent { IncreaseOn = 10 },
                ["MultiplyingRewardAmountBooster"] = new MultiplyingRewardAmountBoosterComponent { Multiplier = 1.5 },
            },
        };
        WheelOfFortuneSlotsData slots = new([slot]); // nothing can be drawn: the first one wins
        Wheel.SetTutorialData(new WheelOfFortuneTutorialData());
        int before = Player.Coins;
        // The callback must still see 50, so the raise may come only after it has run.
        Wheel.SpendSpinAndGiveRewardsWithoutAnimation(false, slots, false, 1, out _, _ => Assert.Equal(50, slot.Reward.Rewards[0].Amount));
        Wheel.SpendSpinAndGiveRewardsWithoutAnimation(false, slots, false, 2, out _, null);
        // The second win pays (50 + 10) * 1.5 = 90: the increase goes before the multiplier, as
        // the other order would give 85. The initial state has to keep its 50, which demands a
        // copy apart from the slot that grows.
        Assert.Equal((before + 50 + 90, 2, 50), (Player.Coins, slot.CurrentBoostLevel, slots.SlotsInitialState[0].Reward.Rewards[0].Amount));
    }

    private static int Spin(bool fromRewarded = false)
    {
        // Without the animation the slot index and the payment are there when the call returns, so
        // callers can compare coins at once.
        Wheel.SpendSpinAndGiveRewardsWithoutAnimation(fromRewarded, Wheel.GetActualRewardsSlotsData(), false, 1, out int slot, null);
        return slot;
    }
}
