using System.Numerics;
using Kiln;
using Norvale.Modules;

namespace Norvale.Looks;

/// <summary>Falls over gifts and finished chapters, from the upper edge of its box. After four seconds the air is clear again.</summary>
public class Confetti : Node
{
    private static readonly Art Strip = new PlateArt { Top = Theme.White, Radius = 3, OwnSize = new Vector2(22, 9) };
    private static readonly Art Dot = new PlateArt { Top = Theme.White, OwnSize = new Vector2(14) };

    private static readonly ParticleSettings Falling = new()
    {
        Lifetime = ParticleValue.Between(1.8f, 2.6f),
        Size = 22,
        Rotation = ParticleValue.Between(0, 180),
        RotationOverLifetime = ParticleValue.Between(-160, 160),
        Color = new ParticleColor
        {
            Mode = ParticleColorMode.RandomColor,
            MaxGradient = Gradient.Steps(Theme.Coral, Theme.Sun, Theme.Sea, Theme.Sky, Theme.Paper),
        },
        ColorOverLifetime = new Gradient((0.8f, Theme.White), (1, Theme.White.WithAlpha(0))),
        Direction = ParticleValue.Between(225, 315),
        Speed = ParticleValue.Between(40, 340),
        Gravity = new Vector2(0, -120),
        Duration = 1.4f,
    };

    private readonly Particles _strips = Make(Strip), _dots = Make(Dot);

    public Confetti()
    {
        Anchor = Anchor.Fill;
        Add(_strips, _dots);
        this.FadingIn(); // and out again, if the dialog closes while it still falls
    }

    /// <summary>As dense in a wide window.</summary>
    protected override void OnEnabled()
    {
        float width = Host.Current.Stage.Size.X / Host.CanvasWidth;
        _strips.Settings = Falling with { Rate = 14 * width, BurstCount = (int)(44 * width), MaxParticles = (int)(120 * width) };
        _dots.Settings = _strips.Settings with { Size = 14, Rate = 7 * width, BurstCount = _strips.Settings.BurstCount / 2 };
    }

    private static Particles Make(Art art) => new() { Art = art, Anchor = new Anchor(new Vector2(0, 0.6f), Vector2.One) };
}
