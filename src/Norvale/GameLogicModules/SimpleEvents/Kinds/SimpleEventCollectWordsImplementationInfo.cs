/*
 * Describes events of collecting words for the provider, which files the names, mediator and
 * tutorial under the task component type given to the base class.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCollectWordsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCollectWordsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCollectWordsBiInfo();

    /// <summary>
    /// Making this mediator already needs the game screen.
    /// </summary>
    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCollectWordsProgressMediator();

    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCollectWordsTutorialDialog(data);
}
