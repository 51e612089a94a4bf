using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>A hand that shows on the wheel how a word is traced.</summary>
public sealed class TutorialCursor : Node
{
    private const float FadeTime = 0.2f, TrailPause = 0.1f;

    private static readonly Gradient LightTrail = new((0, Theme.Coral), (1, Theme.Coral.Fade(0)));
    private static readonly Gradient DarkTrail = new((0, Theme.Rgb(0xA9AAB0)), (1, Theme.Rgb(0xA9AAB0, 0)));

    /// <summary>The fingertip covers the node's place, and with it the head of the trail.</summary>
    private readonly Picture _cursorImage = new(Assets.Icon("hand", 128)) { Position = new Vector2(26, -42) };
    private Sequence? _animation;

    public TutorialCursor()
    {
        Active = false;
        Add(_cursorImage);
    }

    /// <summary>Where the fingertip has been. It belongs under the letters.</summary>
    public Trail Trail { get; } = new() { Color = Theme.White, Width = 16, Lifetime = 1.2f, Active = false };

    public void Initialize() => Active = Trail.Active = false;

    /// <summary>Leads the hand from where it is through the points, again and again.</summary>
    public void DoPath(Vector2[] path, float duration, bool withTrail, bool darkTrail, int loops, Ease ease)
    {
        _animation?.Kill();
        Active = true;
        _cursorImage.Alpha = 0;
        Vector2 start = WorldPosition;
        _animation = new Sequence()
            .Then(() => WorldPosition = start)
            .Then(_cursorImage.FadeTo(1, FadeTime))
            .Then(this.FlyAlong([start, .. path], duration, ease))
            .Then(_cursorImage.FadeTo(0, FadeTime));
        if (withTrail)
        {
            Trail.Aging = darkTrail ? DarkTrail : LightTrail;
            Trail.Active = Trail.IsEmitting = true;
            _animation.Then(ReloadTrail);
        }
        _animation.Repeat(loops);
    }

    public void Disable()
    {
        _animation?.Kill();
        _animation = null;
        Initialize();
    }

    protected override void OnLateFrame(float seconds) => Trail.WorldPosition = WorldPosition;

    /// <summary>The next round begins without a line from the end to the start.</summary>
    private void ReloadTrail()
    {
        Trail.IsEmitting = false;
        Tween.DelayedCall(TrailPause, () => Trail.IsEmitting = true, ignoresTimeScale: true);
    }
}
