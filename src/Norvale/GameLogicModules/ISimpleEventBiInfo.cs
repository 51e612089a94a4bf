using Norvale.Screens;

namespace Norvale.GameLogicModules;

/// <summary>What reports say of the weekly event that is running.</summary>
public interface ISimpleEventBiInfo
{
    string GetEventTaskName();

    /// <summary>How many of its things lie on the crossword.</summary>
    int GetEventObjectsCount(IPlayedCrossword crossword);
}
