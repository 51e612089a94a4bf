using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.ProjectReadAttributes;

/// <summary>Something was bought since the player left the shop.</summary>
public sealed class AnyPurchaseAfterStoreExit(string key, Func<bool> isPurchased) : AttributeProjectReadSingle<bool>(key)
{
    protected override bool ReadValue => isPurchased();
}
