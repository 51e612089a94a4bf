namespace Norvale.Modules.AnimationConstructor;

public enum AnimationAppendType
{
    /// <summary>After everything before it.</summary>
    Append,

    /// <summary>Together with the one before it.</summary>
    Join,

    /// <summary>At a time of the sequence.</summary>
    Insert,
}
