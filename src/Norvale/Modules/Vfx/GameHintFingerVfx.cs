/*
 * Plays a single tap: Show starts the sound, puts the finger at its offset, moves it onto the cell
 * and then back while it fades.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;

namespace Norvale.Modules;

/// <summary>The finger taps the cell that the player has chosen.</summary>
public sealed class GameHintFingerVfx : SimpleVfx
{
    private static readonly Vector2 Away = new(46, -64), Touching = new(22, -34);

    private readonly Picture _finger = new(Assets.Icon("hand", 96));

    public GameHintFingerVfx() : base(VfxType.GameHintFinger)
    {
        // Leaves room for the whole tap, which takes 0.12 + 0.28 = 0.4 s.
        LifeTime = 0.6f;
        Add(_finger);
    }

    /// <summary>
    /// The finger is set back first, because the tap before left it at alpha 0.
    /// </summary>
    public void Show()
    {
        AudioController.Instance.PlayAudioAction(AudioActionType.HintWandSmash);
        (_finger.Position, _finger.Alpha) = (Away, 1);
        new Sequence()
            .Then(_finger.MoveTo(Touching, 0.12f, Ease.InQuad))
            .Then(_finger.MoveTo(Away, 0.28f))
            .With(_finger.FadeTo(0, 0.28f, Ease.InQuad));
    }
}
