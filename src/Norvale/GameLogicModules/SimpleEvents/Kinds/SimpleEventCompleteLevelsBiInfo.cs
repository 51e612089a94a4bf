/*
 * Names events of completing levels for reports, and counts each crossword as one object.
 */
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCompleteLevelsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_complete_levels";

    public string GetEventTaskName() => "complete_levels";

    public int GetEventObjectsCount(IPlayedCrossword crossword) => 1;
}
