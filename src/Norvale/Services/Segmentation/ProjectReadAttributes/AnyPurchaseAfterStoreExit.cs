using Norvale.Services.Purchases;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.ProjectReadAttributes;

/// <summary>Something was bought since the shop was last opened.</summary>
public sealed class AnyPurchaseAfterStoreExit(string key) : AttributeProjectReadSingle<bool>(key)
{
    protected override bool ReadValue => PurchasesController.IsPurchased;
}
