/*
 * Looks placements up by name; AddPlacement returns the container for chaining, and GetPlacement
 * gives null for an unknown name.
 */
using Ads.Interfaces;

namespace Ads;

public class AdContainer : IAdContainer
{
    public Dictionary<string, IAdPlacement> Placements { get; } = [];

    public IAdContainer AddPlacement(IAdPlacement placement)
    {
        Placements.TryAdd(placement.Placement, placement);
        return this;
    }

    public IAdPlacement? GetPlacement(string name) => Placements.GetValueOrDefault(name);
}
