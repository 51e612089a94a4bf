/*
 * Ties the inherited level completion condition to the final screen's placement.
 */
namespace Norvale.GamePlacements;

public sealed class FinalScreenLevelCompletePlacementCondition() : LevelCompletePlacementCondition(PlacementType.FinalScreenLevelComplete);
