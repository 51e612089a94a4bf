/*
 * Ties events of catching elements to their task component, report names, tutorial dialog and
 * mediator. The implementation info is the entry point: the provider files what it returns under
 * the type of the task component. The mediator inherits empty start and stop hooks, so steps of
 * this kind do not come from a subscription here.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCatchElementsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCatchElementsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCatchElementsBiInfo();

    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCatchElementsProgressMediator();

    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCatchElementsTutorialDialog(data);
}

public sealed class SimpleEventCatchElementsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_catching_elements";

    public string GetEventTaskName() => "catch_elements";

    /// <summary>
    /// Counts cells that carry this event's mechanic, not words or letters.
    /// </summary>
    public int GetEventObjectsCount(IPlayedCrossword crossword) => crossword.GetMechanicsCellsCount(CrosswordMechanics.SimpleEventCatchElement);
}

/// <summary>Does nothing: the crossword reports what was caught.</summary>
public sealed class SimpleEventsCatchElementsProgressMediator : SimpleEventsProgressMediatorBase;
