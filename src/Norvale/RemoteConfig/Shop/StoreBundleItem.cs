using System.Globalization;
using Newtonsoft.Json;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;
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

public sealed class StorePeriodItem
{
    public TimeSpan Duration;
}

public sealed class StoreDescriptionPayment
{
    public StorePaymentItem? CurrentPayment;

    /// <summary>Its price is shown as the former one.</summary>
    public StorePaymentItem? OldPayment;

    /// <summary>The bundle is paid by watching ads.</summary>
    public StoreRewardedPayment? RewardedPayment;
}

/// <summary>A product of the purchase store.</summary>
public sealed class StorePaymentItem
{
    private const NumberStyles PriceStyle = NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite
        | NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowThousands;

    public string? Id;

    /// <summary>Shown until the store has given the real one.</summary>
    [Price] public string? Price;

    /// <summary>"Consumable", "NonConsumable" or "Subscription".</summary>
    public string? ProductType;

    /// <summary>As it is shown, never broken across lines.</summary>
    [JsonIgnore]
    public string CurrentPrice => $"<nobr>{StorePrice ?? Numbers.WritePrice(Price ?? "")}</nobr>";

    private string? StorePrice =>
        !PurchasesController.IsNull && PurchasesController.Instance.StoreItems.GetValueOrDefault(Id ?? "") is { Price.Length: > 0 } item
            ? item.Price
            : null;

    /// <summary>Reads "1,99 $" as 1.99. A price that begins with its currency is no number.</summary>
    public bool TryParseToDouble(out double price)
    {
        bool isNumber = decimal.TryParse(
            Price?.Split((char[]?)null)[0].Replace(',', '.'), PriceStyle, CultureInfo.InvariantCulture, out decimal exact);
        price = (double)exact;
        return isNumber;
    }

    public double TryParseToDouble() => TryParseToDouble(out double price) ? price : 0;

    /// <summary>For showing it. To a condition, a <see cref="float"/> of 4.99 is less than 4.99.</summary>
    public bool TryParseToFloat(out float price)
    {
        bool isNumber = TryParseToDouble(out double exact);
        price = (float)exact;
        return isNumber;
    }

    public float TryParseToFloat() => (float)TryParseToDouble();
}

public sealed class StoreRewardedPayment
{
    public int RewardedCount;
}
