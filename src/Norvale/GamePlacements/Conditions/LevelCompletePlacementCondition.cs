/*
 * Subscribes on construction to the local player's OnLevelCompleted event, so a level completed
 * earlier leaves the flag down.
 */
using Norvale.Data;

namespace Norvale.GamePlacements;

/// <summary>Due after a level of any kind.</summary>
public abstract class LevelCompletePlacementCondition : FlagPlacementCondition
{
    protected LevelCompletePlacementCondition(PlacementType placementType)
        : base(placementType) =>
        PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel.OnLevelCompleted += _ => MarkAsReady();
}
