using Newtonsoft.Json;
using Norvale.GamePlacements;
using Norvale.Services.Segmentation;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>Which offers may open at which moments of the game.</summary>
[RemoteConfigSetting("nv_placements_settings")]
public sealed class PlacementsSettings : BaseRemoteConfigSettingsGeneric<PlacementsSettings>
{
    public List<PlacementOrder> Orders = [];

    /// <summary>One order for each moment; the first one configured counts.</summary>
    [JsonIgnore]
    public Dictionary<PlacementType, PlacementOrder> ActualOrders { get; } = [];

    protected override bool CheckConfigChangesViaHash() => true;

    protected override Task UpdateInternal()
    {
        UpdateActualOrders();
        CheckConfigUpdate();
        return Task.CompletedTask;
    }

    internal override IEnumerable<string> FindSlips()
    {
        foreach (PlacementOrder order in Orders)
        {
            if (order.Type == PlacementType.None)
            {
                yield return $"There is no PlacementType '{order.PlacementType}'.";
            }
            else if (ActualOrders.GetValueOrDefault(order.Type) != order)
            {
                yield return $"'{order.PlacementType}' stands there twice. The first one counts.";
            }
            foreach (PlacementOffer offer in order.Offers)
            {
                if (!AllSettings.OffersSettings.ContainsInSetsMap(offer.Id))
                {
                    yield return $"'{offer.Id}' at '{order.PlacementType}' never opens. No set of '{AllSettings.OffersSettings.Key}' has this OfferId.";
                }
                if (Segment.Instance.DescribeFault(offer.Condition) is { } fault)
                {
                    yield return $"'{offer.Id}' at '{order.PlacementType}' never opens. {fault}";
                }
            }
        }
    }

    private void UpdateActualOrders()
    {
        ActualOrders.Clear();
        foreach (PlacementOrder order in Orders.Where(static order => order.Type != PlacementType.None))
        {
            ActualOrders.TryAdd(order.Type, order);
        }
    }

    /// <summary>Another configuration begins with no memory of what was shown.</summary>
    private void CheckConfigUpdate()
    {
        if (GetRemoteConfigSetting(out RemoteConfigSetting? setting) && RemoteConfigUtils.IsNewConfig(setting.KeyRemoteConfig))
        {
            Placements.ResetOrdersData();
            RemoteConfigUtils.NewConfigProcessed(setting.KeyRemoteConfig);
        }
    }
}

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

/// <summary>An offer and when it may open.</summary>
public sealed class PlacementOffer
{
    /// <summary>The <see cref="SaleOffersSet.OfferId"/>.</summary>
    public string Id = "";

    /// <summary>Which players get it; empty means all.</summary>
    public string Condition = "";

    public bool IgnoreDelay;

    public int Priority;

    /// <summary>How often it is passed over between two runs.</summary>
    public int SkipsCount;

    /// <summary>How often it shows in one run.</summary>
    public int ShowsCount;

    /// <summary>How long no offer opens after this one.</summary>
    public TimeSpan Delay;

    /// <summary>How long this one does not open again.</summary>
    public TimeSpan Cooldown;

    /// <summary>Whether the next offer opens when this one closes.</summary>
    public bool ShowNextOffer;

    [JsonIgnore]
    public bool ShowedInThisIteration { get; set; }

    public override string ToString() => Id;
}
