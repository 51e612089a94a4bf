namespace Ads.Interfaces;

public interface IAdContainer
{
    /// <summary>By their names.</summary>
    Dictionary<string, IAdPlacement> Placements { get; }

    /// <summary>Of two with the same name, the first one stays.</summary>
    IAdContainer AddPlacement(IAdPlacement placement);

    IAdPlacement? GetPlacement(string name);
}
