/*
 * Holds the player's present stock of four kinds of hints as plain integers, without dates, and
 * gives their total.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Hints that the player holds now.</summary>
public sealed class HintsCurrentCountAttribute : AttributeGroup<int>
{
    public const string Lamps = "Lamps";
    public const string Fingers = "Fingers";
    public const string Parachutes = "Parachutes";
    public const string Planes = "Planes";

    public HintsCurrentCountAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerAttribute(key), Lamps, Fingers, Parachutes, Planes);
    }

    /// <summary>
    /// Integers add up to a whole number, so a cast without rounding is enough.
    /// </summary>
    public override int GetValue() => (int)SumOfChildren();
}
