namespace Ads.Interfaces;

public interface IAdContainer
{
    /// <summary>By their names.</summary>
    Dictionary<string, IAdPlacement> Placements { get; }

    /// <summary>The first one of a name stays.</summary>
    IAdContainer AddPlacement(IAdPlacement placement);

    IAdPlacement? GetPlacement(string name);
}
