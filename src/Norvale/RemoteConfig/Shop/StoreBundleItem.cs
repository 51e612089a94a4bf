using Newtonsoft.Json;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>Items that are sold together.</summary>
public class StoreBundleItem
{
    [NotConvertableInfo] public string? Id;
    [NotConvertableInfo] public StoreDescriptionPayment? DescriptionPayment;

    /// <summary>What the player gets.</summary>
    public List<StoreContainer> Containers = [];

    /// <summary>How long a long-term offer runs.</summary>
    [NotConvertableInfo] public StorePeriodItem? Period;

    /// <summary>How the player came to the purchase that is under way.</summary>
    [NotConvertableInfo] public PurchaseContextInfo PurchaseContextInfo = new();

    /// <summary>Whether it costs money.</summary>
    [JsonIgnore]
    public bool ItsPurchase =>
        DescriptionPayment is { RewardedPayment: not { RewardedCount: > 0 }, CurrentPayment.Id.Length: > 0 };

    public StoreBundleItem ShallowCopy() => (StoreBundleItem)MemberwiseClone();
}
