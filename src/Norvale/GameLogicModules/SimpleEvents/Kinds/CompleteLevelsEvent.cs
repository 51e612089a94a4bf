/*
 * Ties events of completing levels to their task component, report names, tutorial dialog and
 * mediator. Between start and stop, the mediator turns each early call about a completed level
 * into one step, with the level type that came with it.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCompleteLevelsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCompleteLevelsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCompleteLevelsBiInfo();

    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCompleteLevelsProgressMediator();

    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCompleteLevelsTutorialDialog(data);
}

public sealed class SimpleEventCompleteLevelsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_complete_levels";

    public string GetEventTaskName() => "complete_levels";

    /// <summary>
    /// The level itself is the object, so the count is 1 whatever the crossword holds.
    /// </summary>
    public int GetEventObjectsCount(IPlayedCrossword crossword) => 1;
}

/// <summary>Every completed level is a step, reported early enough to count with its level.</summary>
public sealed class SimpleEventsCompleteLevelsProgressMediator : SimpleEventsProgressMediatorBase
{
    /// <summary>
    /// Kept from construction on, so that stopping unsubscribes from the same object that starting
    /// subscribed to.
    /// </summary>
    private readonly GameLevelData _levels = GameLevelData.Current;

    protected override void StartCollectingProgressInternal() => _levels.OnLevelCompletedEarlyCall += OnLevelCompleted;

    protected override void StopCollectingProgressInternal() => _levels.OnLevelCompletedEarlyCall -= OnLevelCompleted;

    private void OnLevelCompleted(LevelInfo.LevelType levelType) => CallEventOnProgressStepsMade(levelType, 1);
}
