namespace Norvale.GameLogicModules;

/// <summary>Does nothing: the crossword reports what was caught.</summary>
public sealed class SimpleEventsCatchElementsProgressMediator : SimpleEventsProgressMediatorBase;
