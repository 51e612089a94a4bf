namespace Norvale.GameLogicModules.SimpleEvents;

/// <summary>Silent: the crossword tells what was caught.</summary>
public sealed class SimpleEventsCatchElementsProgressMediator : SimpleEventsProgressMediatorBase;
