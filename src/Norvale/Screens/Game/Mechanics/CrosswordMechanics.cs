namespace Norvale.Screens;

/// <summary>What can make a crossword special. Member names are part of stored keys.</summary>
[Flags]
public enum CrosswordMechanics
{
    None = 0,
    CoinsWords = 1,
    HardLevel = 2,
    RewardCells = 4,
    SimpleEventCatchElement = 8,
    SimpleEventCollectWords = 16,
}
