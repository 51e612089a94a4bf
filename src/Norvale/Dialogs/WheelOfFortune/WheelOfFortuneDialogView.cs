/*
 * Builds the wheel's screen and exposes the parts its controller fills, shows or hides. Property
 * initializers create most parts before the constructor body runs, so the body can place them and
 * put the timers into the pill and the locked button. It handles no clicks and holds no game
 * state.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Localization;
using Norvale.Services.Time;
using Quenmark.Timer.View.Components;

namespace Norvale.Dialogs;

/// <summary>What the player sees of the wheel's dialog. One of the buttons below the wheel is there at a time.</summary>
public sealed class WheelOfFortuneDialogView : Node
{
    private const float ButtonHeight = 186;

    /// <summary>
    /// Shared by the free, rewarded and locked buttons, so one can replace another without a jump
    /// in size.
    /// </summary>
    private static readonly Vector2 ButtonSize = new(440, 132);

    public WheelOfFortuneDialogView()
    {
        Anchor = Anchor.Fill;
        Ribbon title = Ribbon.ForScreen("");
        (title.Anchor, title.Position) = (Anchor.Top, new Vector2(0, -168));
        title.Caption.Saying(LocalizationKeys.DialogWheelOfFortuneTitleKey);
        TimerUnderWheel = Place(new Pill(Plates.Glass, FreeSpinRecoveryTimerViewUnderWheel, 52, 28), 0, 312);
        // Never interactable: it serves as a plate for the lock and the countdown.
        LockedButton = Place(
            new PushButton(Tone.Paper, ButtonSize, Theme.LargeRadius, 10)
            {
                Content = { Spacing = 12 },
                Icon = new Picture(Assets.Icon("lock", 54)),
                Caption = FreeSpinRecoveryTimerViewOnLockedButton,
                IsInteractable = false,
            },
            0,
            ButtonHeight);
        FreeSpins = Pills.Gift("");
        (FreeSpins.Anchor, FreeSpins.Position) = (Anchor.TopRight, new Vector2(-14, -12));
        // As a child of the button, the badge comes and goes with it.
        SpinFreeButton.Front.Add(FreeSpins);
        // This button, the rewarded one and the locked one lie on the same spot, so the controller
        // has to hide those that do not apply.
        Place(SpinFreeButton, 0, ButtonHeight);
        Place(SpinRewardedButton, 0, ButtonHeight);
        // A wide button reaches 220 to the right of the middle (440 / 2), so 288 puts this one
        // beside it.
        Place(ChancesButton, 288, ButtonHeight);
        (CloseButton.Anchor, CloseButton.Position) = (Anchor.Top, new Vector2(300, -64));
        // The order is also the order of drawing: the stars come after the wheel and so burst in
        // front of it.
        Add(
            WheelView,
            ShowRewardVfx,
            title,
            TimerUnderWheel,
            LockedButton,
            SpinRewardedButton,
            SpinFreeButton,
            ChancesButton,
            new CoinsView(anchorPriority: -1) { Anchor = Anchor.Top, Position = new Vector2(-228, -64), AnalyticParameterShopOpenSource = "wheel_of_fortune" },
            CloseButton);
    }

    public WheelOfFortuneWheelView WheelView { get; } = new() { Position = new Vector2(0, 34) };

    /// <summary>Stars that burst from the prize, where its flight begins.</summary>
    public StarBurst ShowRewardVfx { get; } = new() { Position = new Vector2(0, 212), Size = new Vector2(60) };

    public PushButton SpinFreeButton { get; } = Wide(Buttons.Main("").Saying(LocalizationKeys.DialogWheelOfFortuneButtonSpinFreeKey));

    public WheelOfFortuneRewardedButton SpinRewardedButton { get; } = new(ButtonSize);

    public Pill FreeSpins { get; }

    public PushButton ChancesButton { get; } = Buttons.Card("info");

    public PushButton CloseButton { get; } = Buttons.Close(72);

    /// <summary>Takes the button's place while no spin is left, and tells when the next one comes.</summary>
    public Node LockedButton { get; }

    public Node TimerUnderWheel { get; }

    public LocalizedTimer FreeSpinRecoveryTimerViewUnderWheel { get; } = new(Texts.Small with { Color = Theme.White, HasEvenDigits = true })
    {
        FormatUnits = TimerFormats.Clock,
        TimeFormatKey = LocalizationKeys.DialogWheelOfFortuneTimerTextKey,
        OnTimerEndKey = "",
    };

    public TimerView FreeSpinRecoveryTimerViewOnLockedButton { get; } = new(Texts.Main with { HasEvenDigits = true }) { FormatUnits = TimerFormats.Clock };

    /// <summary>
    /// Returns the button it was given, so that a property initializer can set the size.
    /// </summary>
    private static PushButton Wide(PushButton button)
    {
        button.Size = ButtonSize;
        return button;
    }

    /// <summary>
    /// Measures x from the middle of the lower edge and y upwards from it.
    /// </summary>
    private static Node Place(Node node, float x, float y)
    {
        (node.Anchor, node.Position) = (Anchor.Bottom, new Vector2(x, y));
        return node;
    }
}
