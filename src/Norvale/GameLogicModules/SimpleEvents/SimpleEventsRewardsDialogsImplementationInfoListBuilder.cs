/*
 * Supplies the available rewards dialog implementations, just one here, as a new list per call.
 */
namespace Norvale.GameLogicModules.SimpleEvents;

public static class SimpleEventsRewardsDialogsImplementationInfoListBuilder
{
    public static List<ISimpleEventsRewardsDialogImplementationInfo> Build() => [new SimpleEventsChainOfTilesRewardsDialogImplementationInfo()];
}
