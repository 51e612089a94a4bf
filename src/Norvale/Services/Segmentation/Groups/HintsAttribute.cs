/*
 * Counts used hints in four dated series, by kind of hint, and gives their total as an integer.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Hints that the player has used up.</summary>
public sealed class HintsAttribute : AttributeGroup<int>
{
    public const string Lamps = "Lamps";
    public const string Fingers = "Fingers";
    public const string Parachutes = "Parachutes";
    public const string Planes = "Planes";

    public HintsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Lamps, Fingers, Parachutes, Planes);
    }

    /// <summary>
    /// Math.Round comes before the cast, which would otherwise drop a fraction: 6.9 would become 6.
    /// </summary>
    public override int GetValue() => (int)Math.Round(SumOfChildren());
}
