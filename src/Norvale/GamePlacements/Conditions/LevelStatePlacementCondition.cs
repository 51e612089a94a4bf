using Norvale.Screens;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.GamePlacements;

/// <summary>Due while the level on the game screen is in one state.</summary>
public abstract class LevelStatePlacementCondition(PlacementType placementType, LevelInfoState state) : IConditionalPlacement
{
    public PlacementType GetPlacementType() => placementType;

    public void MarkAsReady()
    {
    }

    public void MarkAsActivated()
    {
    }

    public bool CanActivate() =>
        ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)?.CrosswordController.LevelInfoState == state;
}
