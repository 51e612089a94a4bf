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

    /// <summary>An ad is ready, after this many seconds.</summary>
    event Action<AdTypes, float>? OnPreloadSuccess;

    void Initialize(IAdListener listener, IEnumerable<IAdPlacement> placements, IAdExtraDataProvider extraDataProvider);

    /// <summary>The placement is told the result.</summary>
    void Show(IAdPlacement placement);

    string GetAdUnitId();

    /// <summary>Takes effect with the next request.</summary>
    void SetAdUnitId(string adUnitId);
}
