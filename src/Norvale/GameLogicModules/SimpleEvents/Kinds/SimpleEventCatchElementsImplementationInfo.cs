/*
 * Describes events of catching elements for the provider, which files the names, mediator and
 * tutorial under the task component type given to the base class.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCatchElementsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCatchElementsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCatchElementsBiInfo();

    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCatchElementsProgressMediator();

    /// <summary>
    /// The dialog manager is looked up when the function runs, not when it is handed out.
    /// </summary>
    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCatchElementsTutorialDialog(data);
}
