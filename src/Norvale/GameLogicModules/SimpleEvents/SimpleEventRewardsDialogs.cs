/*
 * Chooses how the rewards of an event are shown. The builder lists the implementations, and the
 * provider turns them into a map from component type to the function that opens the dialog. A
 * further way to show rewards needs its own implementation and a place in the list.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

public static class SimpleEventsRewardsDialogsImplementationInfoListBuilder
{
    public static List<ISimpleEventsRewardsDialogImplementationInfo> Build() => [new SimpleEventsChainOfTilesRewardsDialogImplementationInfo()];
}

/// <summary>The dialogs that show rewards, by the class of their component.</summary>
public sealed class SimpleEventsRewardsDialogsImplementationInfoProvider
{
    private readonly List<ISimpleEventsRewardsDialogImplementationInfo> _implementations = SimpleEventsRewardsDialogsImplementationInfoListBuilder.Build();

    /// <summary>
    /// Made at the first reading and kept. Two implementations with the same component type would
    /// make ToDictionary throw.
    /// </summary>
    public IReadOnlyDictionary<Type, Func<ActivatedSimpleEventData, BaseDialogController?>> GetRewardsDialogsShowFuncMap => field ??=
        _implementations.ToDictionary(static kind => kind.GetRewardDialogComponentType(), static kind => kind.GetDialogShowFunc());
}

/// <summary>A way to show the rewards of an event.</summary>
public interface ISimpleEventsRewardsDialogImplementationInfo
{
    Type GetRewardDialogComponentType();

    /// <summary>
    /// The result may be null, so callers must allow for no dialog.
    /// </summary>
    Func<ActivatedSimpleEventData, BaseDialogController?> GetDialogShowFunc();
}

public sealed class SimpleEventsChainOfTilesRewardsDialogImplementationInfo : ISimpleEventsRewardsDialogImplementationInfo
{
    public Type GetRewardDialogComponentType() => typeof(SimpleEventsChainOfTilesRewardsDialogInfoComponent);

    /// <summary>
    /// The lambda captures nothing; the event data comes in with each call, so one kept function
    /// serves any event.
    /// </summary>
    public Func<ActivatedSimpleEventData, BaseDialogController?> GetDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventsChainOfTilesRewardsDialog(data);
}
