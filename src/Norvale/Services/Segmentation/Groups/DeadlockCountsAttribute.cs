/*
 * Counts in two dated series, Timer and Mistakes, how often the player was stuck, and gives their
 * rounded total.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>How often the player was stuck.</summary>
public sealed class DeadlockCountsAttribute : AttributeGroup<int>
{
    public const string Timer = "Timer";
    public const string Mistakes = "Mistakes";

    public DeadlockCountsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Timer, Mistakes);
    }

    /// <summary>
    /// The cast alone would cut 2.9 down to 2; rounding first gives 3.
    /// </summary>
    public override int GetValue() => (int)Math.Round(SumOfChildren());
}
