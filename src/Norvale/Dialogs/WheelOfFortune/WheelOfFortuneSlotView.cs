/*
 * Shows one prize as an icon with its amount, and plays both the change to another prize and the
 * collecting of it. SetupSlot comes first: it remembers the reward that PlaySlotRewardsAnimation
 * later sends flying, and sets text and colors either at once or by tweens. The colors follow the
 * slot's boost level and pass through Shade, which darkens them on a dark slot. ReleaseSlot clears
 * just the colors of rim and outline; reward, icon and text stay.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using SkiaSharp;

namespace Norvale.Dialogs;

/// <summary>What stands on one sector of the wheel: the prize, and below it how much. It turns with the wheel around its own origin.</summary>
public sealed class WheelOfFortuneSlotView : Node
{
    private const float DarkSlotColorMultiplier = 0.88f, RimColorChangeAnimationDuration = 0.4f, TextScaleAnimationDuration = 0.4f;
    private const float TextChangeTime = 0.2f, PopScale = 1.3f, IconPopTime = 0.4f, TimeBetweenRewards = 0.35f;
    private const float IconRadius = 178, TextRadius = 110, IconSize = 84, GrowthSize = 23;

    private static readonly Art Rim = Plates.Flat(Theme.White, null);

    private readonly bool _isDarkSlot;
    private readonly Picture _rewardIcon = new() { Position = new Vector2(0, IconRadius), Size = new Vector2(IconSize) };
    private readonly Picture _rimUnderText = new(Rim) { Anchor = Anchor.Fill };
    private readonly Label _label = new(Texts.Row with { OutlineWidth = 2.5f }) { MaxWidth = 74 };

    /// <summary>The number has grown since the last win there, and is no slip.</summary>
    private readonly Picture _growth = new(Assets.Icon("play", GrowthSize, Theme.White)) { Size = new Vector2(GrowthSize), Rotation = 90 };
    private readonly Node _text;
    private RewardItem? _rewardItem;

    /// <param name="isDarkSlot">Whether it stands on a colored sector.</param>
    public WheelOfFortuneSlotView(bool isDarkSlot)
    {
        _isDarkSlot = isDarkSlot;
        _text = new Row { Position = new Vector2(0, TextRadius), Padding = new Insets(9, 2), Children = { _rimUnderText, _label, _growth } };
        Add(_rewardIcon, _text);
        // Rim and outline stay transparent until the first SetupSlot colors them.
        ReleaseSlot();
    }

    /// <param name="withAnimation">Whether to change visibly from the last prize to this one.</param>
    public void SetupSlot(WheelOfFortuneSlotInfo slot, bool withAnimation)
    {
        _rewardItem = slot.Reward;
        WheelOfFortuneSlotBoostLevelAppearanceInfo look = WheelOfFortuneLogicModule.GetCurrentBoostLevelSlotAppearanceInfo(slot.CurrentBoostLevel);
        (SKColor rim, SKColor outline) = (Shade(look.SlotRimColorConverted), Shade(look.SlotTextOutlineColorConverted));
        // White text needs a rim behind it; over a fully transparent one the text is dark ink.
        // Shade cannot hide a visible rim, since even an alpha of 1 rounds back to 1.
        SKColor face = rim.Alpha > 0 ? Theme.White : Theme.Ink;
        string text = WheelOfFortuneLogicModule.GetSlotRewardAmountText(slot);
        if (!withAnimation)
        {
            // Only this path sets the icon; an animated change leaves it as it stands.
            _rewardIcon.Art = slot.Reward.RewardView.Icon.Value;
            (_rimUnderText.Color, _label.OutlineColor, _label.Color) = (rim, outline, face);
            ShowAmount();
            return;
        }
        _rimUnderText.ColorTo(rim, RimColorChangeAnimationDuration);
        _label.ColorTo(face, RimColorChangeAnimationDuration);
        _label.TweenTo(Label.TweenableOutlineColor, outline, RimColorChangeAnimationDuration);
        // The amount switches at 0.2 s, halfway through the 0.4 s color change, and the pop
        // follows at once.
        new Sequence().Interval(TextChangeTime).Then(ShowAmount).Then(_text.Pop(PopScale, TextScaleAnimationDuration));

        void ShowAmount() => (_label.Text, _growth.Active) = (text, slot.CurrentBoostLevel > 0);
    }

    public void ReleaseSlot() => _rimUnderText.Color = _label.OutlineColor = SKColor.Empty;

    /// <summary>The prize swells, and what it brings flies to its counters.</summary>
    public Sequence PlaySlotRewardsAnimation(Vector2 startPosition)
    {
        Sequence rewards = new Sequence()
            .Then(_rewardIcon.ScaleTo(PopScale, IconPopTime, Ease.OutQuart))
            .Then(_rewardIcon.ScaleTo(1, IconPopTime, Ease.OutQuart));
        float start = 0;
        // Needs a SetupSlot before it, as the reward is null until then.
        foreach (StoreContainer reward in _rewardItem!.Rewards)
        {
            // The time is raised before it is used: the first reward flies at 0.35 s and the
            // second at 0.7 s, while the icon is still swelling and shrinking for 0.8 s.
            rewards.At(start += TimeBetweenRewards, CollectItemsVfxManager.Instance.Show(
                reward.Type, startPosition, reward.Amount, oneItem: true, AudioActionType.HintFly, AudioActionType.HintFlyFinish));
        }
        return rewards;
    }

    private SKColor Shade(SKColor color)
    {
        // On a dark slot each channel, alpha too, is scaled by 0.88 and rounded: 200 becomes 176.
        return _isDarkSlot ? new SKColor(Darker(color.Red), Darker(color.Green), Darker(color.Blue), Darker(color.Alpha)) : color;

        static byte Darker(byte channel) => (byte)MathF.Round(channel * DarkSlotColorMultiplier);
    }
}
