/*
 * Names events of collecting words for reports; their object count is the number of the level's
 * words.
 */
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCollectWordsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_collection_words";

    public string GetEventTaskName() => "collect_words";

    public int GetEventObjectsCount(IPlayedCrossword crossword) => crossword.LevelInfo.Words.Count;
}
