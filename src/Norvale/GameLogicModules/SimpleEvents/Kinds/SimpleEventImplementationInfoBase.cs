/*
 * Takes the task component type from the type parameter, so a kind states it once, and leaves the
 * names, mediator and tutorial to each kind.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public abstract class SimpleEventImplementationInfoBase<T> : ISimpleEventImplementationInfo where T : ISimpleEventsEventTaskComponent
{
    public Type GetTaskComponentType() => typeof(T);

    public abstract ISimpleEventBiInfo GetBiInfo();

    public abstract ISimpleEventsProgressMediator GetProgressMediator();

    public abstract Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc();
}
