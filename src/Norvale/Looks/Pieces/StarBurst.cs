/*
 * Sets up a particle system that emits nothing by itself and throws one burst of stars each time
 * it is played.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Stars for something won or opened: call <see cref="Particles.Play"/>.</summary>
public sealed class StarBurst : Particles
{
    /// <summary>
    /// The cap equals the burst, so all 26 stars fit. A star keeps its full size for half its life,
    /// then shrinks to nothing by the end.
    /// </summary>
    private static readonly ParticleSettings Stars = new()
    {
        Rate = null,
        BurstCount = 26,
        MaxParticles = 26,
        Lifetime = ParticleValue.Between(0.7f, 1.3f),
        Size = ParticleValue.Between(16, 40),
        Speed = ParticleValue.Between(120, 420),
        Rotation = ParticleValue.Between(0, 360),
        RotationOverLifetime = ParticleValue.Between(-120, 120),
        SizeOverLifetime = new Curve((0.5f, 1), (1, 0)),
        Gravity = new Vector2(0, -380),
    };

    [SetsRequiredMembers]
    public StarBurst() => (Art, Settings, PlaysWhenEnabled) = (Assets.Icon("star", 40), Stars, false);
}
