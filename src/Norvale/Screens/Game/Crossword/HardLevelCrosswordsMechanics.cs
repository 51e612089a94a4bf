namespace Norvale.Screens;

/// <summary>Tells that the level was announced as a hard one.</summary>
public sealed class HardLevelCrosswordsMechanics(CrosswordController crosswordController) : BaseCrosswordMechanics(crosswordController)
{
    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.HardLevel;

    public override bool IsAvailable => true;

    public override bool ExistsAtLevel => true;
}
