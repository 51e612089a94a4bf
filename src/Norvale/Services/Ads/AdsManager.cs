using Ads.Interfaces;
using QuenMark.Utils;

namespace Norvale.Services.Ads;

/// <summary>Where the game finds its ads.</summary>
public sealed class AdsManager : BaseSystem<AdsManager>
{
    /// <summary>Shows the ads that the player is rewarded for. Null until the ad service is up.</summary>
    public IAdProvider? Rewarded { get; private set; }

    public bool IsInitialized => Rewarded is not null;

    /// <summary>By their names.</summary>
    public Dictionary<string, IAdPlacement> Placements { get; } = [];

    /// <summary>What ads are chosen by: the segments that the player is in.</summary>
    public IReadOnlyList<string> Keywords { get; private set; } = [];

    public void SetUserSegment(List<string> segments) => Keywords = segments;

    /// <summary>The ad service is up.</summary>
    public void Initialize(IAdProvider rewarded) => Rewarded = rewarded;
}
