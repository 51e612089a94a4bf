using System.Globalization;
using Newtonsoft.Json;
using Norvale.Services.Purchases;

namespace Norvale.RemoteConfig;

/// <summary>A product of the purchase store.</summary>
public sealed class StorePaymentItem
{
    private const NumberStyles PriceStyle = NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite
        | NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowThousands;

    public string? Id;

    /// <summary>Shown until the store has given the real one.</summary>
    public string? Price;

    /// <summary>"Consumable", "NonConsumable" or "Subscription".</summary>
    public string? ProductType;

    /// <summary>As it is shown, never broken across lines.</summary>
    [JsonIgnore]
    public string CurrentPrice => $"<nobr>{StorePrice ?? Price}</nobr>";

    private string? StorePrice =>
        !PurchasesController.IsNull && PurchasesController.Instance.StoreItems.GetValueOrDefault(Id ?? "") is { Price.Length: > 0 } item
            ? item.Price
            : null;

    /// <summary>Reads "1,99 $" as 1.99. A price that begins with its currency is no number.</summary>
    public bool TryParseToFloat(out float price) => float.TryParse(
        Price?.Split((char[]?)null)[0].Replace(',', '.'), PriceStyle, CultureInfo.InvariantCulture, out price);

    public float TryParseToFloat() => TryParseToFloat(out float price) ? price : 0;
}
