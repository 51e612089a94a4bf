/*
 * Names events of catching elements for reports, and counts the crossword's cells that carry their
 * mechanic.
 */
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCatchElementsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_catching_elements";

    public string GetEventTaskName() => "catch_elements";

    public int GetEventObjectsCount(IPlayedCrossword crossword) => crossword.GetMechanicsCellsCount(CrosswordMechanics.SimpleEventCatchElement);
}
