namespace Norvale.Screens;

/// <summary>A kind that comes on the levels that the configuration names.</summary>
public abstract class BaseConfiguredCrosswordMechanics(IPlayedCrossword crosswordController) : BaseCrosswordMechanics(crosswordController);
