namespace Platform.Store;

/// <summary>Configuration knows them by name.</summary>
public enum ProductType
{
    Consumable = 0,

    /// <summary>Bought once and kept.</summary>
    NonConsumable = 1,

    Subscription = 2,
}
