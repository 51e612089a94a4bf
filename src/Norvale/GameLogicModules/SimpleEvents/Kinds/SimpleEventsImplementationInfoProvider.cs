using Norvale.Dialogs;

namespace Norvale.GameLogicModules;

/// <summary>What belongs to a kind of event, by the class of its task component. Each is made once, when it is first needed.</summary>
public sealed class SimpleEventsImplementationInfoProvider
{
    private readonly List<ISimpleEventImplementationInfo> _implementations = SimpleEventsImplementationInfoListBuilder.Build();

    public IReadOnlyDictionary<Type, ISimpleEventsProgressMediator> GetProgressMediatorsMap => field ??= Map(static kind => kind.GetProgressMediator());

    public IReadOnlyDictionary<Type, ISimpleEventBiInfo> GetBiInfoMap => field ??= Map(static kind => kind.GetBiInfo());

    public IReadOnlyDictionary<Type, Func<ActivatedSimpleEventData, BaseDialogController?>> GetTutorialDialogsShowFuncMap =>
        field ??= Map(static kind => kind.GetTutorialDialogShowFunc());

    private Dictionary<Type, T> Map<T>(Func<ISimpleEventImplementationInfo, T> make) =>
        _implementations.ToDictionary(static kind => kind.GetTaskComponentType(), make);
}
