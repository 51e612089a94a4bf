/*
 * Lists the ways to show rewards, from which the provider builds its map.
 */
namespace Norvale.GameLogicModules;

public static class SimpleEventsRewardsDialogsImplementationInfoListBuilder
{
    public static List<ISimpleEventsRewardsDialogImplementationInfo> Build() => [new SimpleEventsChainOfTilesRewardsDialogImplementationInfo()];
}
