/*
 * Links the component for a chain of tiles to the function that opens its dialog, looking up the
 * dialog manager only when called.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventsChainOfTilesRewardsDialogImplementationInfo : ISimpleEventsRewardsDialogImplementationInfo
{
    public Type GetRewardDialogComponentType() => typeof(SimpleEventsChainOfTilesRewardsDialogInfoComponent);

    public Func<ActivatedSimpleEventData, BaseDialogController?> GetDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventsChainOfTilesRewardsDialog(data);
}
