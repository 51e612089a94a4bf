/*
 * Defines the attribute groups that describe ads: revenue, eCPM, rewarded ads, app-open ads and
 * survey ads. Each constructor gives Combine a factory and the names of the children to make with
 * it, and GetValue then adds the children up. The groups differ in the type of child: doubles for
 * money, composites for eCPM and integers for counts.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>What ads brought, in US dollars.</summary>
public sealed class AdRevenueAttribute : AttributeGroup<double>
{
    /// <summary>
    /// These words are also the last part of names in AttributeNames, such as
    /// AdRevenue.Interstitial, so changing one changes the name that conditions use.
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

/// <summary>Paid impressions, and the revenue of a thousand like them.</summary>
public sealed class EcpmAttribute : AttributeGroup<double>
{
    public const string Interstitial = "Interstitial";
    public const string Banner = "Banner";
    public const string Rewarded = "Rewarded";
    public const string AppOpen = "AppOpen";

    public EcpmAttribute(string key) : base(key)
    {
        // An eCPM rests on two figures, impressions and revenue, hence composite children: 2
        // dollars from 500 impressions make 4 dollars a thousand.
        Combine(static key => new CompositeDateAttributeArray(key, fillEmpty: false), Interstitial, Banner, Rewarded, AppOpen);
    }

    /// <summary>
    /// A total over the four kinds of ads, not their average.
    /// </summary>
    public override double GetValue() => SumOfChildren();
}

/// <summary>Rewarded ads shown, by the place that offered them.</summary>
public sealed class RewardedAttribute : AttributeGroup<double>
{
    public const string ExtraCoinsOffer = "ExtraCoinsOffer";
    public const string BonusWords = "BonusWords";
    public const string GameScreen = "GameScreen";
    public const string Shop = "Shop";
    public const string WheelFortune = "WheelFortune";
    public const string RewardedHintInCell = "RewardedHintInCell";
    public const string RewardedDialogExitStore = "RewardedDialogExitStore";
    public const string RewardedButtonFinalScreen = "RewardedButtonFinalScreen";
    public const string RewardedIncreaserFinalScreen = "RewardedIncreaserFinalScreen";

    public RewardedAttribute(string key) : base(key)
    {
        // A new place needs a constant and an entry in this list; without the entry, no child is
        // made for it here.
        Combine(
            static key => new IntegerDateAttributeArray(key, fillEmpty: false),
            ExtraCoinsOffer, BonusWords, GameScreen, Shop, WheelFortune,
            RewardedHintInCell, RewardedDialogExitStore, RewardedButtonFinalScreen, RewardedIncreaserFinalScreen);
    }

    /// <summary>
    /// The children count in integers, but the group is typed as double, so the sum needs no
    /// rounding or cast.
    /// </summary>
    public override double GetValue() => SumOfChildren();
}

/// <summary>
/// App-open ads, counted apart for Start and Resume; the value is both together.
/// </summary>
public sealed class AppOpenAdsAttribute : AttributeGroup<double>
{
    public const string Start = "Start";
    public const string Resume = "Resume";

    public AppOpenAdsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), Start, Resume);
    }

    public override double GetValue() => SumOfChildren();
}

/// <summary>
/// Survey ads. With ExtraDialog as its one child, the sum is the count of that child.
/// </summary>
public sealed class SurveyAdsAttribute : AttributeGroup<double>
{
    public const string ExtraDialog = "ExtraDialog";

    public SurveyAdsAttribute(string key) : base(key)
    {
        Combine(static key => new IntegerDateAttributeArray(key, fillEmpty: false), ExtraDialog);
    }

    public override double GetValue() => SumOfChildren();
}
