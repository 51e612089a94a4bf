/*
 * Counts rewarded ads in dated integer series, one for each of nine places in the game, and gives
 * their sum as a double.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation.Groups;

/// <summary>Rewarded ads shown, by the place that offered them.</summary>
public sealed class RewardedAttribute : AttributeGroup<double>
{
    /// <summary>
    /// AttributeNames puts the group name before these, so Shop is known to conditions as
    /// Rewarded.Shop.
    /// </summary>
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
        // A place gets its child by being listed here; a constant alone makes none.
        Combine(
            static key => new IntegerDateAttributeArray(key, fillEmpty: false),
            ExtraCoinsOffer, BonusWords, GameScreen, Shop, WheelFortune,
            RewardedHintInCell, RewardedDialogExitStore, RewardedButtonFinalScreen, RewardedIncreaserFinalScreen);
    }

    public override double GetValue() => SumOfChildren();
}
