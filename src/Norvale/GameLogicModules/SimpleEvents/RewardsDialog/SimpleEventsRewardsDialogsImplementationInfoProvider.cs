/*
 * Finds the function that opens a rewards dialog by the type of its component. The list is built
 * with the provider, the map at its first reading, and then kept.
 */
using Norvale.Dialogs;

namespace Norvale.GameLogicModules;

/// <summary>The dialogs that show rewards, by the class of their component.</summary>
public sealed class SimpleEventsRewardsDialogsImplementationInfoProvider
{
    private readonly List<ISimpleEventsRewardsDialogImplementationInfo> _implementations = SimpleEventsRewardsDialogsImplementationInfoListBuilder.Build();

    public IReadOnlyDictionary<Type, Func<ActivatedSimpleEventData, BaseDialogController?>> GetRewardsDialogsShowFuncMap => field ??=
        _implementations.ToDictionary(static kind => kind.GetRewardDialogComponentType(), static kind => kind.GetDialogShowFunc());
}
