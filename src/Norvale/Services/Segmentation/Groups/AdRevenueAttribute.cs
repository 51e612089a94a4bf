/*
 * Splits ad revenue into four dated series of doubles, by kind of ad, and gives their sum as the
 * value of the group.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>What ads brought, in US dollars.</summary>
public sealed class AdRevenueAttribute : AttributeGroup<double>
{
    /// <summary>
    /// AttributeNames builds names such as AdRevenue.Interstitial from these, so a new value
    /// changes them too.
    /// </summary>
    public const string Interstitial = "Interstitial";
    public const string Banner = "Banner";
    public const string Rewarded = "Rewarded";
    public const string AppOpen = "AppOpen";

    public AdRevenueAttribute(string key) : base(key)
    {
        Combine(static key => new DoubleDateAttributeArray(key, fillEmpty: false), Interstitial, Banner, Rewarded, AppOpen);
    }

    public override double GetValue() => SumOfChildren();
}
