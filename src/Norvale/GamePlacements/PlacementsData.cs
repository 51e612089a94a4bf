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

public sealed class PlacementOrderData
{
    /// <summary>Where in the rotation the last offer was found; -1 before the first.</summary>
    public int LastCheckedPosition = -1;
}

/// <summary>How far an offer is in its rhythm of shows and skips at one placement.</summary>
public sealed class OrderOfferData
{
    public int CurrentSkipsCount = -1;

    public int CurrentShowsCount;
}

public sealed class GeneralOfferData
{
    /// <summary>In UTC.</summary>
    public DateTime CooldownEndDate;
}
