/*
 * Builds the button for a rewarded ad with a video icon and a caption, and asks the wheel's logic
 * on each read whether all rewarded spins are already sent.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Services.Ads;

namespace Norvale.Dialogs;

/// <summary>One more spin for an ad, while the cycle has any.</summary>
public sealed class WheelOfFortuneRewardedButton : RewardedButton
{
    public WheelOfFortuneRewardedButton(Vector2 size) : base(Placement.RewardedWheelFortune, Tone.Sun, size, Theme.LargeRadius, 10)
    {
        Content.Spacing = 12;
        Icon = new Picture(Assets.Icon("video", 64));
        Caption = new Label(Texts.Title);
    }

    public override bool IsUseAvailable => !GameLogic.Instance.WheelOfFortune.AllRewardedSpinsAreSent;
}
