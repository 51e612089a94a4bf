/*
 * Adds dated Minimum and Maximum series to the children that PurchasesAttribute has already made,
 * with fillEmpty true for both sets.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>All purchases, day by day.</summary>
public sealed class IapAttribute : PurchasesAttribute
{
    public const string Minimum = "Minimum";
    public const string Maximum = "Maximum";

    public IapAttribute(string key) : base(key, fillEmpty: true) =>
        Combine(static key => new DoubleDateAttributeArray(key, fillEmpty: true), Minimum, Maximum);
}
