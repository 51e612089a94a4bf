using Ads.Enums;

namespace Ads.Interfaces;

/// <summary>Shows the ads of one type.</summary>
public interface IAdProvider
{
    /// <summary>An ad was paid for, in US dollars.</summary>
    event Action<AdTypes, double>? OnRevenueEvent;
}
