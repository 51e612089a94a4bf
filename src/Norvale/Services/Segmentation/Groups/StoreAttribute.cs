/*
 * Holds one child, AnyPurchaseAfterStoreExit, which carries the fact; the value of the group
 * itself is a constant 0.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

public sealed class StoreAttribute : AttributeGroup<double>
{
    public const string AnyPurchaseAfterStoreExit = "AnyPurchaseAfterStoreExit";

    public StoreAttribute(string key) : base(key)
    {
        Combine(static key => new ProjectReadAttributes.AnyPurchaseAfterStoreExit(key), AnyPurchaseAfterStoreExit);
    }

    public override double GetValue() => 0;
}
