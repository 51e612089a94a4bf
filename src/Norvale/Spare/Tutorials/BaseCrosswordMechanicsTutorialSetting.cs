using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>Explains a mechanic on the cells that have it. What the mechanic shows there comes to the front with them.</summary>
public abstract class BaseCrosswordMechanicsTutorialSetting(CrosswordController crosswordController) : BaseCrosswordTutorialSetting(crosswordController)
{
    public abstract CrosswordMechanics CrosswordMechanics { get; }
}
