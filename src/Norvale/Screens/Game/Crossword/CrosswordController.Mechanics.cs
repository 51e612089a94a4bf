/*
 * Chooses the mechanics that make a level special and passes the level's events on to them.
 * SetupMechanics fills _mechanics with the available plain mechanics and at most one configured
 * mechanic, then tells them that the crossword is set up. CanAddConfiguredMechanics can hold the
 * configured one back on a tutorial level, and TryGetConfiguredCrosswordMechanics ranks the
 * candidates by priority. Both use MechanicsHelper.IsNearestMechanicsChecked, which outlasts the
 * call and so carries over from one level to the next.
 */
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Tutorials;

namespace Norvale.Screens;

public sealed partial class CrosswordController
{
    private readonly List<BaseCrosswordMechanics> _mechanics = [];

    /// <summary>What makes this level special.</summary>
    public IReadOnlyList<BaseCrosswordMechanics> Mechanics => _mechanics;

    /// <summary>Points at the cell that an ad would open.</summary>
    public RewardCellTutorialLogic RewardCellTutorial { get; } = TutorialTemplates.RewardCell();

    /// <summary>
    /// Null when the level has no such mechanic. Plain mechanics stand before the configured one,
    /// so a plain one wins if both match.
    /// </summary>
    public T? TryGetMechanics<T>() where T : BaseCrosswordMechanics => _mechanics.OfType<T>().FirstOrDefault();

    public int GetMechanicsCellsCount(CrosswordMechanics mechanics) => CharacterCellsList.Count(cell => cell.CrosswordMechanics.HasFlag(mechanics));

    /// <summary>The player sees the level.</summary>
    public void OnShown() => _mechanics.ForEach(static mechanic => mechanic.OnShown());

    public void OnHide() => _mechanics.ForEach(static mechanic => mechanic.Unsubscribe());

    public void OnLevelComplete() => _mechanics.ForEach(static mechanic => mechanic.OnLevelComplete());

    internal void ShowRewardedButton(CrosswordCharacterController cell)
    {
        cell.CellRewardedButton.Active = true;
        cell.CellRewardedButton.SwitchView(!GameScreenController.GameScreenLocker.IsScreenLocked);
        RewardCellTutorial.SetValuesFromCellRewardedButton(cell.CellRewardedButton, isSetRotation: false);
    }

    private void SetupMechanics(
        IReadOnlyList<BaseCrosswordMechanics> crosswordsMechanics, IReadOnlyList<BaseConfiguredCrosswordMechanics> configuredCrosswordsMechanics)
    {
        // The controller serves one level after another, so mechanics of the last level must go or
        // they would still get events.
        _mechanics.Clear();
        _mechanics.AddRange(crosswordsMechanics.Where(static mechanic => mechanic.IsAvailable));
        if (CanAddConfiguredMechanics(configuredCrosswordsMechanics)
            && TryGetConfiguredCrosswordMechanics(configuredCrosswordsMechanics) is { } configured)
        {
            _mechanics.Add(configured);
        }
        // Runs once the list is complete, so a mechanic that asks TryGetMechanics for another one
        // here can find it.
        _mechanics.ForEach(static mechanic => mechanic.OnCrosswordSetup());
    }

    /// <summary>A level with a tutorial of its own explains nothing else.</summary>
    private bool CanAddConfiguredMechanics(IReadOnlyList<BaseConfiguredCrosswordMechanics> configured)
    {
        TutorialSystemSettings tutorials = GameSettings.Instance.TutorialSystemSettings;
        // Both must hold to keep the configured mechanic out: a hard tutorial on this level, and a
        // configured mechanic that could have its own tutorial here.
        if (tutorials.TryGetTutorialSettingsForCurrentLevel(LevelInfo.Type, LevelInfo.LevelId) is not HardTutorialSettingsComponent
            || !configured.Any(static mechanic => mechanic.IsPotentiallyTutorialLevel))
        {
            return true;
        }
        MechanicsHelper.IsNearestMechanicsChecked = false;
        return false;
    }

    private BaseConfiguredCrosswordMechanics? TryGetConfiguredCrosswordMechanics(IReadOnlyList<BaseConfiguredCrosswordMechanics> configured)
    {
        BaseConfiguredCrosswordMechanics? candidate = FindMostImportant(configured.Where(static mechanic => mechanic.IsAvailable));
        if (candidate is null)
        {
            // Without an available mechanic the nearest one is looked up only while the flag is
            // unset.
            if (MechanicsHelper.IsNearestMechanicsChecked)
            {
                return null;
            }
            // Levels of 0 or less are dropped and the highest remaining one counts: 0, 40 and 55
            // give 55.
            int nearest = configured.Select(static mechanic => mechanic.GetNearestLevelId()).Where(static level => level > 0).DefaultIfEmpty(0).Max();
            candidate = FindMostImportant(configured.Where(mechanic => mechanic.GetNearestLevelId() == nearest));
        }
        bool isOfThisLevel = candidate?.IsMechanicsCreatedOnLevel == true;
        // Restored hints mean the level is already under way, so only a mechanic already created
        // on it may join. This returns before the flag is set.
        if (candidate is not null && LevelInfo.Words.Exists(static word => word.HintPositions.Count > 0))
        {
            return isOfThisLevel ? candidate : null;
        }
        MechanicsHelper.IsNearestMechanicsChecked = true;
        if (candidate is not null && !isOfThisLevel)
        {
            AnalyticsController.Instance.TrackStartConfiguredMechanics(candidate, Locale, LevelInfo.LevelId);
        }
        return candidate;
    }

    /// <summary>
    /// The lowest number wins, a mechanic without level info comes last, and no mechanics at all
    /// give null.
    /// </summary>
    private static BaseConfiguredCrosswordMechanics? FindMostImportant(IEnumerable<BaseConfiguredCrosswordMechanics> mechanics) =>
        mechanics.MinBy(static mechanic => mechanic.LevelMechanicsInfo?.Priority ?? int.MaxValue);
}
