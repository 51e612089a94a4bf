using Norvale.Dialogs;

namespace Norvale.GameLogicModules;

/// <summary>All that makes up a kind of event.</summary>
public interface ISimpleEventImplementationInfo
{
    /// <summary>Configured events of this kind have such a component.</summary>
    Type GetTaskComponentType();

    ISimpleEventBiInfo GetBiInfo();

    ISimpleEventsProgressMediator GetProgressMediator();

    Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc();
}
