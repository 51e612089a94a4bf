using Newtonsoft.Json;
using Norvale.GamePlacements;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>The offers of one moment.</summary>
public sealed class PlacementOrder
{
    /// <summary>The moment's name.</summary>
    public string? PlacementType;

    /// <summary>Whether the offers of priority 0 take turns.</summary>
    public bool IsSavePosition;

    public List<PlacementOffer> Offers = [];

    [JsonIgnore]
    public PlacementType Type => PlacementType is not null && EnumExtensions<PlacementType>.HasEnumType(PlacementType)
        ? EnumExtensions<PlacementType>.GetEnumType(PlacementType)
        : GamePlacements.PlacementType.None;
}
