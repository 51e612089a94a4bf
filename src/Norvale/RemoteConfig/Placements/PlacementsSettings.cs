using Newtonsoft.Json;
using Norvale.GamePlacements;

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

    protected override void ApplyNewConfigData(PlacementsSettings config) => Orders = config.Orders;

    protected override Task UpdateInternal()
    {
        UpdateActualOrders();
        CheckConfigUpdate();
        return Task.CompletedTask;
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
