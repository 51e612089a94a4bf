using Ads.Enums;

namespace Ads.Interfaces;

/// <summary>A moment or place of the game that can show an ad, and the events of that ad.</summary>
public interface IAdPlacement
{
    /// <summary>For all placements of the type: an ad is there, or one is being fetched.</summary>
    event Action<AdStates>? OnState;

    /// <summary>Only for a show that this placement has asked for.</summary>
    event Action<AdResults>? OnResult;

    /// <summary>The name of the placement.</summary>
    string Placement { get; }

    AdTypes AdType { get; }

    bool CanShow { get; }

    /// <param name="canShow">Whether the provider has an ad.</param>
    void Initialize(Func<bool> canShow);

    /// <summary>Somebody asks for an ad, with or without a network.</summary>
    void UpdateLastTryStatusWithoutInternet();

    void OnStateChange(AdStates state);

    void OnResultChange(AdResults result);

    void OnEventChange(AdEvents adEvent);
}
