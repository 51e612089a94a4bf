namespace Norvale.GameLogicModules;

/// <summary>The kinds of events. A new one is one line here.</summary>
public static class SimpleEventsImplementationInfoListBuilder
{
    public static List<ISimpleEventImplementationInfo> Build() =>
    [
        new SimpleEventCatchElementsImplementationInfo(),
        new SimpleEventCollectWordsImplementationInfo(),
        new SimpleEventCompleteLevelsImplementationInfo(),
    ];
}
