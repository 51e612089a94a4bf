/*
 * Reads and writes the player's revenue totals through DataServices.Local and keeps no copy in
 * memory. Amounts are multiplied by RoundFactor when stored and divided by it when read. Setters
 * replace a total, so callers add with +=, and no total updates another.
 */
using Kiln;
using Norvale.Services.Purchases;

namespace Norvale.Services.Analytics;

/// <summary>The revenue from this player so far, in US dollars.</summary>
public sealed class RevenueInfo
{
    /// <summary>
    /// An amount of 0.0123 is stored as 12.3. Values already stored depend on this factor: with 100
    /// instead, the same 12.3 would read as 0.123.
    /// </summary>
    private const double RoundFactor = 1000;

    private static readonly HostLocal<RevenueInfo> One = new(static () => new RevenueInfo());

    private RevenueInfo()
    {
    }

    public static RevenueInfo Instance => One.Value;

    public double TotalAdRevenue
    {
        get => GetFloat("_adRevenueTotal", 0);
        set => SetFloat("_adRevenueTotal", value);
    }

    public double InterstitialAdRevenue
    {
        get => GetFloat("_adInterstitialRevenue", 0);
        set => SetFloat("_adInterstitialRevenue", value);
    }

    public double BannerAdRevenue
    {
        get => GetFloat("_adBannerRevenue", 0);
        set => SetFloat("_adBannerRevenue", value);
    }

    public double RewardedAdRevenue
    {
        get => GetFloat("_adRewardedRevenue", 0);
        set => SetFloat("_adRewardedRevenue", value);
    }

    public double TotalIapRevenue
    {
        // Adding with += starts from what ToCents returns, so its result is also what gets stored.
        get => GetFloat("_rfIapRevenueTotal", 0).ToCents();
        set => SetFloat("_rfIapRevenueTotal", value);
    }

    private static double GetFloat(string parameterName, float defaultValue) =>
        DataServices.Local.GetFloat(parameterName, defaultValue) / RoundFactor;

    /// <summary>
    /// A float holds about seven significant digits, so large totals lose their smallest parts.
    /// </summary>
    private static void SetFloat(string parameterName, double value) =>
        DataServices.Local.SetFloat(parameterName, (float)(value * RoundFactor));
}
