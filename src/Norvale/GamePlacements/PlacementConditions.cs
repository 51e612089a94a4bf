/*
 * Decides when a moment is due, in two ways. Flag conditions keep a bool: an event or an outside
 * call to MarkAsReady raises it, and MarkAsActivated lowers it once the moment is used. State
 * conditions keep nothing and compare the game screen's level with their given state at each
 * question. Level and ad conditions subscribe in their constructors, so they miss what happened
 * before they were created.
 */
using Ads.Enums;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Ads;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.GamePlacements;

/// <summary>A moment that is due only after something has happened.</summary>
public interface IConditionalPlacement
{
    PlacementType GetPlacementType();

    void MarkAsReady();

    void MarkAsActivated();

    bool CanActivate();
}

/// <summary>Due from an event until it is used. A restart forgets the event.</summary>
public abstract class FlagPlacementCondition(PlacementType placementType) : IConditionalPlacement
{
    /// <summary>
    /// Events do not add up: two completed levels before the moment still make it due once.
    /// </summary>
    private bool _isReady;

    public PlacementType GetPlacementType() => placementType;

    public void MarkAsReady() => _isReady = true;

    public void MarkAsActivated() => _isReady = false;

    public bool CanActivate() => _isReady;
}

/// <summary>
/// Subscribes to nothing, so it becomes due only when MarkAsReady is called from outside.
/// </summary>
public sealed class BackToMainScreenFromGameScreenPlacementCondition() : FlagPlacementCondition(PlacementType.BackToMainScreenFromGameScreen);

/// <summary>Due after a level of any kind.</summary>
public abstract class LevelCompletePlacementCondition : FlagPlacementCondition
{
    protected LevelCompletePlacementCondition(PlacementType placementType)
        : base(placementType) => GameLevelData.Current.OnLevelCompleted += _ => MarkAsReady();
}

public sealed class MainScreenLevelCompletePlacementCondition() : LevelCompletePlacementCondition(PlacementType.MainScreenLevelComplete);
public sealed class FinalScreenLevelCompletePlacementCondition() : LevelCompletePlacementCondition(PlacementType.FinalScreenLevelComplete);

/// <summary>Due after the player has seen an ad between two screens.</summary>
public abstract class InterstitialPlacementCondition : FlagPlacementCondition
{
    protected InterstitialPlacementCondition(PlacementType placementType, string adPlacement)
        : base(placementType) =>
        AdsManager.Instance.Placements[adPlacement].OnResult += OnResult;

    /// <summary>
    /// Other results leave the flag as it is, so a failed ad does not cancel an earlier success.
    /// </summary>
    private void OnResult(AdResults result)
    {
        if (result == AdResults.Success)
        {
            MarkAsReady();
        }
    }
}

/// <summary>
/// Shares its ad placement with the final-screen condition below: one successful ad raises both
/// flags, and each is lowered on its own.
/// </summary>
public sealed class MainScreenLevelCompleteWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.MainScreenLevelCompleteWithInterstitial, AdConst.FullscreenLevelComplete);
public sealed class FinalScreenLevelCompleteWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.FinalScreenLevelCompleteWithInterstitial, AdConst.FullscreenLevelComplete);
public sealed class GameScreenLevelStartWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.GameScreenLevelStartWithInterstitial, AdConst.FullscreenStartLevel);

/// <summary>Due while the level on the game screen is in one state.</summary>
public abstract class LevelStatePlacementCondition(PlacementType placementType, LevelInfoState state) : IConditionalPlacement
{
    public PlacementType GetPlacementType() => placementType;

    /// <summary>
    /// Empty because the answer is read from the live level; there is no flag to raise or lower.
    /// </summary>
    public void MarkAsReady()
    {
    }

    public void MarkAsActivated()
    {
    }

    /// <summary>
    /// Without a game screen the left side is null, which equals no state, so the moment is not
    /// due.
    /// </summary>
    public bool CanActivate() =>
        ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)?.CrosswordController.LevelInfoState == state;
}

public sealed class GameScreenLevelStartPlacementCondition() : LevelStatePlacementCondition(PlacementType.GameScreenLevelStart, LevelInfoState.Start);
public sealed class GameScreenLevelReopenPlacementCondition() : LevelStatePlacementCondition(PlacementType.GameScreenLevelReopen, LevelInfoState.Reopen);
