using Ads.Enums;

namespace Ads.Interfaces;

/// <summary>Shows the ads of one type.</summary>
public interface IAdProvider
{
    /// <summary>An ad was paid for, in US dollars.</summary>
    event Action<AdTypes, double>? OnRevenueEvent;

    event Action<AdTypes, AdEvents>? OnShowEvent;

    /// <summary>A placement gets its ad now.</summary>
    event Action<AdTypes, IAdPlacement>? OnStartShowEvent;

    /// <summary>An ad is there, after so many seconds.</summary>
    event Action<AdTypes, float>? OnPreloadSuccess;

    void Initialize(IAdListener listener, IEnumerable<IAdPlacement> placements, IAdExtraDataProvider extraDataProvider);

    /// <summary>What becomes of it, the placement hears.</summary>
    void Show(IAdPlacement placement);

    string GetAdUnitId();

    /// <summary>Counts from the next request on.</summary>
    void SetAdUnitId(string adUnitId);
}
