using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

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
