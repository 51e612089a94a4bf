/*
 * Keeps one condition per moment and passes questions and marks on to it. Setup creates the
 * conditions and files them by their placement type; until then the map is empty and every moment
 * counts as due. The conditions do the remembering themselves, so this class holds no state beyond
 * the map.
 */
namespace Norvale.GamePlacements;

/// <summary>Says which moments are due.</summary>
public interface IPlacementsActivationRegulator
{
    Task Setup();

    bool CanActivate(PlacementType placementType);

    void MarkAsReady(PlacementType placementType);

    /// <summary>The moment is over, whether or not an offer opened.</summary>
    void MarkAsActivated(PlacementType placementType);
}

public sealed class PlacementsActivationRegulator : IPlacementsActivationRegulator
{
    private readonly Dictionary<PlacementType, IConditionalPlacement> _conditions = [];

    public Task Setup()
    {
        // Creating the conditions subscribes some of them to level and ad events, so events raised
        // before Setup leave no flag.
        foreach (IConditionalPlacement condition in CreateConditions())
        {
            _conditions[condition.GetPlacementType()] = condition;
        }
        return Task.CompletedTask;
    }

    /// <summary>A moment without a condition is always due.</summary>
    public bool CanActivate(PlacementType placementType) => _conditions.GetValueOrDefault(placementType)?.CanActivate() ?? true;

    /// <summary>
    /// A mark for a moment without a condition is ignored.
    /// </summary>
    public void MarkAsReady(PlacementType placementType) => _conditions.GetValueOrDefault(placementType)?.MarkAsReady();

    public void MarkAsActivated(PlacementType placementType) => _conditions.GetValueOrDefault(placementType)?.MarkAsActivated();

    /// <summary>
    /// MainScreenGameStart, BackToMainScreenFromBackground and ExitStore have no condition here and
    /// are therefore always due.
    /// </summary>
    private static IConditionalPlacement[] CreateConditions() =>
    [
        new MainScreenLevelCompleteWithInterstitialPlacementCondition(),
        new MainScreenLevelCompletePlacementCondition(),
        new BackToMainScreenFromGameScreenPlacementCondition(),
        new FinalScreenLevelCompleteWithInterstitialPlacementCondition(),
        new FinalScreenLevelCompletePlacementCondition(),
        new GameScreenLevelStartWithInterstitialPlacementCondition(),
        new GameScreenLevelReopenPlacementCondition(),
        new GameScreenLevelStartPlacementCondition(),
    ];
}
