/*
 * Throws one burst of star particles. The constructor passes them to the base class, which adds
 * them as a child, while the settings are shared by all instances.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>Sparks from a cell into which a letter has fallen.</summary>
public sealed class GameCharacterAcceptVfx : SimpleParticleVfx
{
    /// <summary>
    /// A spark lives 0.5 s at most, which fits into the LifeTime of 0.6 s set below; raise the two
    /// together.
    /// </summary>
    private static readonly ParticleSettings Sparks = new()
    {
        Rate = null,
        BurstCount = 7,
        MaxParticles = 7,
        Lifetime = ParticleValue.Between(0.3f, 0.5f),
        Size = ParticleValue.Between(10, 20),
        Speed = ParticleValue.Between(110, 210),
        Gravity = new Vector2(0, -260),
        Rotation = ParticleValue.Between(0, 360),
        SizeOverLifetime = new Curve((0, 1), (0.6f, 0.9f), (1, 0)),
    };

    public GameCharacterAcceptVfx()
        : base(VfxType.GameCharacterAccept, new Particles { Art = Assets.Icon("star", 24), Settings = Sparks, Size = new Vector2(40) }) =>
        (InitPoolSize, LifeTime) = (7, 0.6f);
}
