using Ads.Enums;

namespace Ads.Interfaces;

/// <summary>A moment or place of the game that can show an ad.</summary>
public interface IAdPlacement
{
    event Action<AdResults>? OnResult;

    /// <summary>Its name.</summary>
    string Placement { get; }

    bool CanShow { get; }
}
