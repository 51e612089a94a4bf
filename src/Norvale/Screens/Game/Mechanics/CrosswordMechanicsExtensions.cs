namespace Norvale.Screens;

public static class CrosswordMechanicsExtensions
{
    /// <summary>All, None first.</summary>
    public static readonly IReadOnlyList<CrosswordMechanics> CrosswordMechanicsTypes = Enum.GetValues<CrosswordMechanics>();

    /// <summary>What a cell has after an update: more than before, or nothing when it is updated with None.</summary>
    public static CrosswordMechanics GetUpdatedMechanics(CrosswordMechanics mechanicsToUpdate, CrosswordMechanics mechanicsToAdd) =>
        mechanicsToAdd == CrosswordMechanics.None ? CrosswordMechanics.None : mechanicsToUpdate | mechanicsToAdd;
}
