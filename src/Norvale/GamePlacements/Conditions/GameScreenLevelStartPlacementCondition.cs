/*
 * Makes its moment due whenever the game screen's level is in Start.
 */
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.GamePlacements;

public sealed class GameScreenLevelStartPlacementCondition() : LevelStatePlacementCondition(PlacementType.GameScreenLevelStart, LevelInfoState.Start);
