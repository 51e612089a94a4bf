using Ads.Abstract;
using Ads.Enums;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Ads;

/// <summary>An ad that the player asks for and gets something for.</summary>
public abstract class RewardedPlacement : BaseAdPlacement
{
    private readonly string _attribute;

    /// <param name="placement">The name of the placement.</param>
    /// <param name="attribute">Counts its ads for the player's segments.</param>
    protected RewardedPlacement(string placement, string attribute) : base(placement, AdTypes.Rewarded)
    {
        _attribute = attribute;
        OnResult += TrackShow;
    }

    protected virtual void TrackShow(AdResults result)
    {
        if (result == AdResults.Success)
        {
            Track(Placement);
        }
    }

    /// <param name="name">For analytics.</param>
    protected void Track(string name)
    {
        Segment.Instance.Get<IntegerDateAttributeArray>(_attribute).Apply(1);
        AnalyticsController.Instance.TrackRewardedVideoFinished(name);
    }
}

public sealed class RewardedBonusWords() : RewardedPlacement(AdConst.RewardedBonusWords, AttributeNames.RewardedBonusWords);
public sealed class RewardedGameScreen() : RewardedPlacement(AdConst.RewardedGameScreen, AttributeNames.RewardedGameScreen);
public sealed class RewardedWheelFortune() : RewardedPlacement(AdConst.RewardedWheelFortune, AttributeNames.RewardedWheelFortune);
public sealed class RewardedHintInCell() : RewardedPlacement(AdConst.RewardedHintInCell, AttributeNames.RewardedHintInCell);
public sealed class RewardedDialogExitStore() : RewardedPlacement(AdConst.RewardedDialogExitStore, AttributeNames.RewardedDialogExitStore);
public sealed class RewardedButtonFinalScreen() : RewardedPlacement(AdConst.RewardedButtonFinalScreen, AttributeNames.RewardedButtonFinalScreen);
public sealed class RewardedIncreaserFinalScreen() : RewardedPlacement(AdConst.RewardedIncreaserFinalScreen, AttributeNames.RewardedIncreaserFinalScreen);

/// <summary>Serves every bundle of the shop that is paid for with ads. The shop says which one it was.</summary>
public sealed class RewardedShop() : RewardedPlacement(AdConst.RewardedShop, AttributeNames.RewardedShop)
{
    public void TrackShow(string id) => Track(id);

    protected override void TrackShow(AdResults result)
    {
    }
}
