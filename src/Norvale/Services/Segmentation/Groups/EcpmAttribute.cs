/*
 * Holds a composite dated series of impressions and revenue for each of four kinds of ads, and
 * gives the sum of the children as its value.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Paid impressions, and the revenue of a thousand like them.</summary>
public sealed class EcpmAttribute : AttributeGroup<double>
{
    public const string Interstitial = "Interstitial";
    public const string Banner = "Banner";
    public const string Rewarded = "Rewarded";
    public const string AppOpen = "AppOpen";

    public EcpmAttribute(string key) : base(key)
    {
        Combine(static key => new CompositeDateAttributeArray(key, fillEmpty: false), Interstitial, Banner, Rewarded, AppOpen);
    }

    /// <summary>
    /// This adds the kinds up and does not average them.
    /// </summary>
    public override double GetValue() => SumOfChildren();
}
