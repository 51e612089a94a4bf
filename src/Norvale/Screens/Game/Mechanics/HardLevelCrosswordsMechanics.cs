namespace Norvale.Screens;

/// <summary>Marks the level as one that was announced as hard.</summary>
public sealed class HardLevelCrosswordsMechanics(CrosswordController crosswordController) : BaseCrosswordMechanics(crosswordController)
{
    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.HardLevel;

    public override bool IsAvailable => true;

    public override bool ExistsAtLevel => true;
}
