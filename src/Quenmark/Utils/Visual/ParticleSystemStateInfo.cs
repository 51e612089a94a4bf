/*
 * Holds the data of one state, which ParticleSystemStatesController mixes with that of a
 * neighbouring state. The main module applies in each state, while the others carry a switch of
 * their own.
 */
using Kiln;

namespace QuenMark.Utils;

/// <summary>How a particle system looks at one point between its weakest and its strongest.</summary>
public sealed record ParticleSystemStateInfo
{
    public required ParticleMainModuleStateInfo MainModule { get; init; }

    /// <summary>
    /// A state that leaves a module out has it switched off, and the controller then clears that
    /// setting while this state is the nearer one.
    /// </summary>
    public ParticleEmissionModuleStateInfo EmissionModule { get; init; } = new(false, 0, 0);

    public ParticleColorOverLifetimeModuleStateInfo ColorOverLifetimeModule { get; init; } = new(false, new ParticleColor());

    public ParticleSizeOverLifetimeModuleStateInfo SizeOverLifetimeModule { get; init; } = new(false, 1);

    public ParticleRotationOverLifetimeModuleStateInfo RotationOverLifetimeModule { get; init; } = new(false, 0);
}

public sealed record ParticleMainModuleStateInfo(ParticleValue StartLifetime, ParticleValue StartSize, ParticleColor StartColor, int MaxParticles);

/// <summary>
/// The burst count is a whole number here, but it is mixed as a ParticleValue and cut back to an
/// integer.
/// </summary>
public sealed record ParticleEmissionModuleStateInfo(bool Enabled, int BurstCount, ParticleValue RateOverTime);

public sealed record ParticleColorOverLifetimeModuleStateInfo(bool Enabled, ParticleColor ColorOverLifetime);

public sealed record ParticleSizeOverLifetimeModuleStateInfo(bool Enabled, ParticleValue SizeOverLifetime);

public sealed record ParticleRotationOverLifetimeModuleStateInfo(bool Enabled, ParticleValue RotationOverLifetime);
