/*
 * Describes events of completing levels for the provider, which files the names, mediator and
 * tutorial under the task component type given to the base class.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCompleteLevelsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCompleteLevelsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCompleteLevelsBiInfo();

    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCompleteLevelsProgressMediator();

    /// <summary>
    /// The function may return null, so callers must be ready for no dialog.
    /// </summary>
    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCompleteLevelsTutorialDialog(data);
}
