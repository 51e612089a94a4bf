/*
 * Makes its moment due whenever the game screen's level is in Reopen.
 */
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.GamePlacements;

public sealed class GameScreenLevelReopenPlacementCondition() : LevelStatePlacementCondition(PlacementType.GameScreenLevelReopen, LevelInfoState.Reopen);
