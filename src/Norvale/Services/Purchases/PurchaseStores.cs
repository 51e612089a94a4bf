using Kiln;
using Platform.Store;

namespace Norvale.Services.Purchases;

/// <summary>The store that takes the money. A test may set another one before the game starts.</summary>
public static class PurchaseStores
{
    private static readonly HostLocal<IPurchaseStore> One = new(static () => new LocalPurchaseStore(new StoreScreen()));

    public static IPurchaseStore Current
    {
        get => One.Value;
        set => One.Value = value;
    }
}
