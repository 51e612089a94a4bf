using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

public sealed class StoreAttribute : AttributeGroup<double>
{
    public const string AnyPurchaseAfterStoreExit = "AnyPurchaseAfterStoreExit";

    public StoreAttribute(string key, Func<bool> isPurchased) : base(key) =>
        Combine(key => new ProjectReadAttributes.AnyPurchaseAfterStoreExit(key, isPurchased), AnyPurchaseAfterStoreExit);

    public override double GetValue() => 0;
}
