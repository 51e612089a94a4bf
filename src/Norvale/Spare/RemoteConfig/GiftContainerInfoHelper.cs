/*
 * Picks the gift container that fits a level and rolls a reward from its slots.
 */
using Norvale.Data;
using Norvale.Dialogs;

namespace Norvale.RemoteConfig;

public static class GiftContainerInfoHelper
{
    /// <summary>
    /// With containers at levels 0, 5 and 10, level 7 gets the one at 5. Negative levels are left
    /// out, and an empty list gives null.
    /// </summary>
    public static GiftContainerInfo? FoundContainerInfoForCurrentLevel(List<GiftContainerInfo> containers) =>
        FoundContainerInfo(containers, GameLevelData.Current.ChaptersUnlockedLevelId);

    /// <summary>The latest one that the level has reached, or null.</summary>
    public static GiftContainerInfo? FoundContainerInfo(List<GiftContainerInfo> containers, int levelId) =>
        containers.Where(container => container.LevelId >= 0 && container.LevelId <= levelId).MaxBy(static container => container.LevelId);

    public static List<ReceiveItemInfo> GenerateRandomReward(GiftContainerInfo container)
    {
        List<ReceiveItemInfo> reward = [];
        foreach (GiftContainerSlotInfo slot in container.Slots)
        {
            // The pattern turns away both null and an item of type None, so such a slot adds
            // nothing and the reward may be shorter than the list of slots.
            if (slot.GetRandomItem() is { Type: not PlayerItem.None } item)
            {
                reward.Add(new ReceiveItemInfo(new StoreContainer { Type = item.Type, Amount = item.GetRandomAmount() }, slot.Locked));
            }
        }
        return reward;
    }
}
