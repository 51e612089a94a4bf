using Norvale.Screens;

namespace Norvale.GameLogicModules;

/// <summary>What reports call a kind of event.</summary>
public interface ISimpleEventBiInfo
{
    /// <summary>Where its rewards come from, and levels that are opened for it.</summary>
    string GetEventTaskSourceName();

    string GetEventTaskName();

    /// <summary>How many of its things lie on the crossword.</summary>
    int GetEventObjectsCount(IPlayedCrossword crossword);
}
