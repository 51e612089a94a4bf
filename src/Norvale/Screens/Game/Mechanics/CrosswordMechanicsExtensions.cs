namespace Norvale.Screens;

public static class CrosswordMechanicsExtensions
{
    /// <summary>All, None first.</summary>
    public static readonly IReadOnlyList<CrosswordMechanics> CrosswordMechanicsTypes = Enum.GetValues<CrosswordMechanics>();

    /// <summary>What a cell has after an update: more than before, or nothing when it is updated with None.</summary>
    public static CrosswordMechanics GetUpdatedMechanics(CrosswordMechanics mechanicsToUpdate, CrosswordMechanics mechanicsToAdd) =>
        mechanicsToAdd == CrosswordMechanics.None ? CrosswordMechanics.None : mechanicsToUpdate | mechanicsToAdd;

    /// <summary>None keeps hints from its cells, belongs to events alone, or comes on top of another.</summary>
    public static bool IsBlockedForHints(this CrosswordMechanics mechanics) => false;

    public static bool IsEventMechanics(this CrosswordMechanics mechanics) => false;

    public static bool IsItAdditionalMechanic(this CrosswordMechanics mechanics) => false;
}
