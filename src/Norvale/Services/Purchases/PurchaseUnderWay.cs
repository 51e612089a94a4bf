using Norvale.RemoteConfig;

namespace Norvale.Services.Purchases;

/// <summary>What the player is buying, from the press of a price until the store has answered. There is one at a time.</summary>
/// <param name="Bundle">Also knows how the player came to it.</param>
/// <param name="Callback">Of whoever wants to know how it ends.</param>
public sealed record PurchaseUnderWay(StoreBundleItem Bundle, PurchasesCallback? Callback)
{
    public string ProductId => Bundle.DescriptionPayment?.CurrentPayment?.Id ?? "";
}
