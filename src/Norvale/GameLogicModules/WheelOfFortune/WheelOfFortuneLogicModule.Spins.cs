using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.GameLogicModules;

public sealed partial class WheelOfFortuneLogicModule
{
    /// <summary>
    /// One whole spin within one call: whoever ends the game while the wheel still turns has the prize already, and has it once.
    /// </summary>
    /// <param name="fromRewarded">Paid for by watching an ad.</param>
    /// <param name="rewardsSlots">The slots that the player sees.</param>
    /// <param name="isSlotsInfoOutdated">A new cycle has begun meanwhile, so they are not remembered.</param>
    /// <param name="currentSpinNumber">For analytics.</param>
    /// <param name="winSlotId">Where the wheel must stop.</param>
    /// <param name="callbackBeforeRewarding">Gets the same, while the slot still shows what it pays this time.</param>
    public void SpendSpinAndGiveRewardsWithoutAnimation(
        bool fromRewarded,
        WheelOfFortuneSlotsData rewardsSlots,
        bool isSlotsInfoOutdated,
        int currentSpinNumber,
        out int winSlotId,
        Action<int>? callbackBeforeRewarding)
    {
        SpendSpin(fromRewarded);
        winSlotId = CalculateWinSlot(fromRewarded, rewardsSlots.Slots);
        WheelOfFortuneSlotInfo slot = rewardsSlots.Slots[winSlotId];
        callbackBeforeRewarding?.Invoke(winSlotId);
        GiveRewards(fromRewarded, slot);
        TrackSpinAnalyticEvents(fromRewarded, slot, currentSpinNumber);
        TryBoostRewardSlot(slot);
        if (!isSlotsInfoOutdated)
        {
            _data.ActualRewardsSlots = rewardsSlots;
        }
        TryStartFreeSpinsRecoveryTimer();
        if (AllSpinsAreSent)
        {
            OnAllSpinsAreSent?.Invoke();
        }
    }

    /// <summary>What each slot pays now and how often it comes, the most frequent ones first.</summary>
    public List<ItemChanceInfo> GetChanceItemsInfo()
    {
        List<WheelOfFortuneSlotInfo> slots = GetActualRewardsSlotsData().Slots;
        double sum = Math.Max(slots.Sum(Weight), 1);
        List<ItemChanceInfo> chances = slots.ConvertAll(slot => new ItemChanceInfo
        {
            ItemIcon = slot.Reward.RewardView.Icon.Value,
            CostInCoins = PlayerItemHelper.GetPlayerItemsCostInCoins(slot.Reward.Rewards),
            Amount = slot.Reward.Rewards.Sum(static reward => reward.Amount),
            AmountText = GetSlotRewardAmountText(slot),
            Chance = (float)(Weight(slot) / sum * 100),
        });
        chances.SortChances();
        return chances;

        // What weighs nothing never wins.
        static double Weight(WheelOfFortuneSlotInfo slot) => Math.Max(slot.DropChance, 0);
    }

    /// <summary>A spin for an ad costs nothing while there are free ones.</summary>
    private void SpendSpin(bool fromRewarded)
    {
        if (!fromRewarded)
        {
            _data.SpinsCount--;
        }
        else if (AllFreeSpinsAreSent)
        {
            WheelOfFortuneRewardedSpinsData spins = _data.RewardedSpins;
            spins.SpinsLeft--;
            _data.RewardedSpins = spins;
        }
    }

    private int CalculateWinSlot(bool fromRewarded, List<WheelOfFortuneSlotInfo> slots)
    {
        WheelOfFortuneTutorialData tutorial = GetTutorialData();
        if (tutorial.TutorialRewardsForFirstRecoveryCycle is [int planned, ..])
        {
            tutorial.TutorialRewardsForFirstRecoveryCycle.RemoveAt(0);
            SetTutorialData(tutorial);
            int number = tutorial.TutorialRewardsForFirstRecoveryCycleCountOnStart - tutorial.TutorialRewardsForFirstRecoveryCycle.Count;
            AnalyticsController.Instance.TrackGlobalTutorialStep($"wheel_fortune_spin_{number}_use_{(fromRewarded ? "rewarded" : "free")}");
            if (planned >= 0 && planned < slots.Count)
            {
                return planned;
            }
        }
        WeightRangeList<int> draw = new();
        for (int i = 0; i < slots.Count; i++)
        {
            draw.Add(slots[i].DropChance, i);
        }
        return draw.Evaluate(removeSelected: false);
    }

    private static void GiveRewards(bool fromRewarded, WheelOfFortuneSlotInfo slot) => PlayerInventory.Instance.StoreItemsToInventory(
        slot.Reward.Rewards,
        fromRewarded ? "rewarded_spin_wheel_fortune" : "free_spin_wheel_fortune",
        fromRewarded ? "rewarded" : "spin",
        "daily_spin",
        silence: true);

    private static void TrackSpinAnalyticEvents(bool fromRewarded, WheelOfFortuneSlotInfo slot, int spinNumber)
    {
        AnalyticsHelper.Dialogs.TrackWheelOfFortuneWheelSpin(slot, fromRewarded);
        slot.Reward.Rewards.ForeachCollapsedItemSum(
            static reward => reward.Type,
            static reward => reward.Amount,
            (type, amount) => AnalyticsController.Instance.BiProvider?.SendCustomEvent("wheel_spin", new()
            {
                ["method"] = fromRewarded ? "ad" : "free",
                ["reward_item"] = type.GetBiItemName(),
                ["reward_amount"] = amount,
                ["spin_number"] = spinNumber,
            }));
    }

    private static void TryBoostRewardSlot(WheelOfFortuneSlotInfo slot)
    {
        if (slot.RewardAmountBoostComponents is not { Count: > 0 } boosters)
        {
            return;
        }
        foreach (StoreContainer reward in slot.Reward.Rewards)
        {
            reward.Amount = boosters.Values.Aggregate(reward.Amount, static (amount, booster) => booster.Boost(amount));
        }
        slot.CurrentBoostLevel++;
    }
}
