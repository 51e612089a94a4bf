/*
 * Plays a pooled strike: after a fixed pause the sound starts, the picture flies in a straight
 * line between two world positions, and on arrival it is hidden and the burst is switched on.
 * InitializePoolItem hides both nodes, and Show places them and returns the tween that drives the
 * rest.
 */
using System.Numerics;
using Kiln;
using Norvale.Modules;
using Norvale.Services.Audio;

namespace Norvale.Screens;

/// <summary>Something flies to a cell and bursts there.</summary>
public sealed class CrosswordMechanicsStrikeVfx : SimpleVfx
{
    /// <summary>Units of the world in a second.</summary>
    private const float Speed = 2.2f;

    private const float DelayBeforeMoving = 1;

    private readonly Picture _strikeView;
    private readonly LandingBurst _blastEffects = new(CrosswordCharacterController.OriginalSize);

    public CrosswordMechanicsStrikeVfx(VfxType strikeType, Art picture) : base(strikeType)
    {
        _strikeView = new Picture(picture);
        Add(_strikeView, _blastEffects);
    }

    public AudioActionType StrikeSound { get; init; } = AudioActionType.None;

    public override void InitializePoolItem() => _strikeView.Active = _blastEffects.Active = false;

    /// <param name="duration">0 lets it fly at its own speed.</param>
    public Tween Show(Vector2 start, Vector2 end, float duration)
    {
        // Without a given duration the time follows from the distance: 4.4 units at 2.2 units a
        // second take 2 seconds. The pause before the flight comes on top in either case.
        float seconds = duration == 0 ? Vector2.Distance(start, end) / Speed : duration;
        (_blastEffects.WorldPosition, _strikeView.WorldPosition) = (end, start);
        _strikeView.Active = true;
        return new Sequence()
            .Interval(DelayBeforeMoving)
            .Then(() => AudioController.Instance.PlayAudioAction(StrikeSound))
            .Then(Tween.Between(0, 1, seconds, part => _strikeView.WorldPosition = Vector2.Lerp(start, end, part)))
            .Then(() => (_blastEffects.Active, _strikeView.Active) = (true, false));
    }
}
