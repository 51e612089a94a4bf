using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.GameLogicModules;

/// <summary>The kinds of events. Search the source and the assets for "CollectWords" to see every place that a new kind needs.</summary>
public static class SimpleEventsImplementationInfoListBuilder
{
    public static List<ISimpleEventImplementationInfo> Build() =>
    [
        new SimpleEventCatchElementsImplementationInfo(),
        new SimpleEventCollectWordsImplementationInfo(),
        new SimpleEventCompleteLevelsImplementationInfo(),
    ];
}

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

/// <summary>All that makes up a kind of event.</summary>
public interface ISimpleEventImplementationInfo
{
    /// <summary>Configured events of this kind have such a component.</summary>
    Type GetTaskComponentType();

    ISimpleEventBiInfo GetBiInfo();

    ISimpleEventsProgressMediator GetProgressMediator();

    Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc();
}

public abstract class SimpleEventImplementationInfoBase<T> : ISimpleEventImplementationInfo where T : ISimpleEventsEventTaskComponent
{
    public Type GetTaskComponentType() => typeof(T);

    public abstract ISimpleEventBiInfo GetBiInfo();

    public abstract ISimpleEventsProgressMediator GetProgressMediator();

    public abstract Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc();
}

/// <summary>What reports call a kind of event.</summary>
public interface ISimpleEventBiInfo
{
    /// <summary>Where its rewards come from, and levels that are opened for it.</summary>
    string GetEventTaskSourceName();

    string GetEventTaskName();

    /// <summary>How many of its things lie on the crossword.</summary>
    int GetEventObjectsCount(IPlayedCrossword crossword);
}
