/*
 * Gives the main screen its own flag for a completed level.
 */
namespace Norvale.GamePlacements;

public sealed class MainScreenLevelCompletePlacementCondition() : LevelCompletePlacementCondition(PlacementType.MainScreenLevelComplete);
