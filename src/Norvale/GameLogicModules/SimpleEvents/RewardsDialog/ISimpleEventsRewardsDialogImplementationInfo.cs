using Norvale.Dialogs;

namespace Norvale.GameLogicModules;

/// <summary>A way to show the rewards of an event.</summary>
public interface ISimpleEventsRewardsDialogImplementationInfo
{
    Type GetRewardDialogComponentType();

    Func<ActivatedSimpleEventData, BaseDialogController?> GetDialogShowFunc();
}
