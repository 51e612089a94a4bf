/*
 * Ties the inherited flag condition to returning from the game screen to the main screen.
 */
namespace Norvale.GamePlacements;

public sealed class BackToMainScreenFromGameScreenPlacementCondition() : FlagPlacementCondition(PlacementType.BackToMainScreenFromGameScreen);
