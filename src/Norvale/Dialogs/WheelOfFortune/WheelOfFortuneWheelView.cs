/*
 * Builds a wheel of eight slot views and turns it so that a slot chosen by the caller ends under
 * the pointer. Setup fills the slots and starts the idle lights, PlaySpinAnimation turns the
 * wheel, and Release stops pointer and lights and clears the slot colors. Slots and sectors are
 * children of one rotating node, while rim, lights, hub and pointer stand outside it and keep
 * still. The pointer's animator reads that same node's rotation and is enabled only during a spin.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>The wheel with its pointer and its lights. Where it stops is decided before it turns.</summary>
public sealed class WheelOfFortuneWheelView : Node
{
    private const int SlotsCount = 8;
    private const float FullAngleDegrees = 360, SecondsPerFullWheelSpin = 2.5f, PropellerRotationSpeedMultiplier = 3;
    private const float Overshoot = 4, SettleTime = 0.9f, LeastTurnTime = 0.1f;
    private const float Width = 576, SectorsWidth = 524, HubWidth = 116;

    /// <summary>
    /// Slots with an odd index are the dark ones. Each view gets its place on the wheel once; after
    /// that only the parent node turns.
    /// </summary>
    private readonly WheelOfFortuneSlotView[] _slotsViews = [.. Enumerable.Range(0, SlotsCount).Select(static slot =>
        new WheelOfFortuneSlotView(isDarkSlot: slot % 2 == 1) { Rotation = SlotRotation(slot) })];

    private readonly Node _wheelRotationRect = new() { Size = new Vector2(SectorsWidth) };
    private readonly Node _propellerRotationRect = new Picture(Assets.Icon("star", 78));
    private readonly WheelOfFortunePointerAnimatorComponent _pointerAnimatorComponent;
    private readonly WheelOfFortuneLights _lights = new();

    public WheelOfFortuneWheelView()
    {
        Size = new Vector2(Width);
        _wheelRotationRect.Add(new Picture(Plates.FortuneSectors) { Anchor = Anchor.Fill, Rotation = SlotRotation(0) });
        _wheelRotationRect.Add([.. _slotsViews]);
        _pointerAnimatorComponent = new() { RotationAngleCheckRect = _wheelRotationRect, Enabled = false };
        Add(
            _lights.Behind,
            new Picture(Plates.FortuneRim) { Anchor = Anchor.Fill },
            _lights,
            _wheelRotationRect,
            new Picture(Plates.FortuneLight) { Size = new Vector2(SectorsWidth) },
            new Picture(Plates.FortuneHub) { Size = new Vector2(HubWidth), Children = { _propellerRotationRect } },
            new Picture(new PinArt()) { Pivot = PinArt.Axis, Position = new Vector2(0, 308), Traits = { _pointerAnimatorComponent } });
    }

    /// <param name="isDialogShow">Whether the wheel starts afresh, at rest between two slots.</param>
    public void Setup(WheelOfFortuneSlotsData slots, bool isDialogShow, bool withAnimation)
    {
        if (isDialogShow)
        {
            _wheelRotationRect.Rotation = _propellerRotationRect.Rotation = 0;
        }
        for (int i = 0; i < _slotsViews.Length; i++)
        {
            // Slots are matched by index, so the data must hold at least eight, in the order of
            // the wheel.
            _slotsViews[i].SetupSlot(slots.Slots[i], withAnimation);
        }
        _lights.PlayIdle();
    }

    public void Release()
    {
        _pointerAnimatorComponent.Enabled = false;
        _lights.Release();
        Array.ForEach(_slotsViews, static slot => slot.ReleaseSlot());
    }

    public void UpdateWheelSlot(WheelOfFortuneSlotInfo slot, int index) => _slotsViews[index].SetupSlot(slot, withAnimation: true);

    public Sequence PlaySlotRewardAnimation(int slot, Vector2 startPosition) => _slotsViews[slot].PlaySlotRewardsAnimation(startPosition);

    /// <summary>Runs out, goes a little too far, and rolls back onto the middle of the slot.</summary>
    public Sequence PlaySpinAnimation(int winSlot, float seconds)
    {
        // For slot 2 and 5 seconds this is -360 * 3 + 112.5 = -967.5. The slot itself stands at
        // -112.5, so together they make -1080, three whole turns, and the slot is upright under
        // the pointer.
        float angle = FinalAngle(winSlot, seconds);
        // With 5 seconds the wheel runs to -971.5 in 3.1 s and rolls back 4 degrees in 0.9 s, so
        // it rests a second before the propeller, which starts with it and turns three times as
        // far the other way. Under 2 seconds LeastTurnTime keeps the first turn's duration from
        // shrinking to nothing or below.
        return new Sequence()
            .Then(() =>
            {
                // Every spin has its whole way before it, wherever the last one has ended.
                _wheelRotationRect.Rotation = WithinOneTurn(_wheelRotationRect.Rotation);
                _propellerRotationRect.Rotation = WithinOneTurn(_propellerRotationRect.Rotation);
                // Enabled only after the angle is reduced, so that the pointer starts from the
                // reduced angle and does not take the jump for a movement.
                _pointerAnimatorComponent.Enabled = true;
                _lights.PlaySpin(angle, seconds);
            })
            .Then(_wheelRotationRect.RotateTo(angle - Overshoot, MathF.Max(LeastTurnTime, seconds - 1 - SettleTime), Ease.OutCubic))
            .Then(_wheelRotationRect.RotateBy(Overshoot, SettleTime, Ease.OutQuint))
            .At(0, _propellerRotationRect.RotateTo(-angle * PropellerRotationSpeedMultiplier, seconds, Ease.OutQuint))
            .Then(() =>
            {
                _pointerAnimatorComponent.Enabled = false;
                _lights.PlayEnd();
            });
    }

    /// <summary>Clockwise. The middle of the slot lies below the pointer then.</summary>
    private static float FinalAngle(int slot, float seconds) =>
        -FullAngleDegrees * (MathF.Truncate(seconds / SecondsPerFullWheelSpin) + 1) - SlotRotation(slot);

    /// <summary>Where it stands on the wheel. At rest the pointer shows between the last one and the first.</summary>
    private static float SlotRotation(int slot) => -(slot + 0.5f) * FullAngleDegrees / SlotsCount;

    /// <summary>
    /// Rounding down brings negative angles into the positive turn as well: -967.5 becomes 112.5,
    /// which looks the same on screen.
    /// </summary>
    private static float WithinOneTurn(float degrees) => degrees - FullAngleDegrees * MathF.Floor(degrees / FullAngleDegrees);
}
