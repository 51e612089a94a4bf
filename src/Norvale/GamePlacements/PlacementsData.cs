using Newtonsoft.Json;

namespace Norvale.GamePlacements;

/// <summary>What the placements remember between two starts, by the names of placements and offers.</summary>
[JsonObject(ItemRequired = Required.DisallowNull)]
public sealed class PlacementsData
{
    public Dictionary<string, PlacementOrderData> PlacementsOrderInfoMap = [];

    public Dictionary<string, Dictionary<string, OrderOfferData>> OrdersOfferInfoMap = Enum.GetValues<PlacementType>()
        .Where(static type => type != PlacementType.None)
        .ToDictionary(static type => type.ToString(), static _ => new Dictionary<string, OrderOfferData>());

    /// <summary>By offer, whatever placement it opened at.</summary>
    public Dictionary<string, GeneralOfferData> GeneralOfferInfoMap = [];
}
