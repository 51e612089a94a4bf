namespace Norvale.Content.Sounds.Effects;

/// <summary>How much a sound wants to be noticed. Sounds of one weight are equally loud.</summary>
public enum Weight
{
    /// <summary>Air under something that moves.</summary>
    Breath,

    /// <summary>A finger has done something that shows by itself.</summary>
    Tap,

    /// <summary>The answer to a finger.</summary>
    Touch,

    /// <summary>Something has happened.</summary>
    News,

    /// <summary>What the player looks for: a word.</summary>
    Find,

    /// <summary>Something was achieved.</summary>
    Feast,
}
