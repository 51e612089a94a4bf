/*
 * Wraps one integer, the Shows of an offer, and returns it directly as the value of the group.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>One offer.</summary>
public sealed class OfferInstanceAttribute : AttributeGroup<int>
{
    public const string Shows = "Shows";

    public OfferInstanceAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerAttribute(key), Shows);
    }

    public override int GetValue() => Get<IntegerAttribute>(Shows).Value;
}
