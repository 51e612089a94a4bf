using Kiln;

namespace Norvale.Modules;

/// <summary>An effect that only shows.</summary>
public abstract class SimpleVfx(VfxType type) : BaseVfx
{
    public override object GetKey() => type;
}

/// <summary>One that consists of particles.</summary>
public abstract class SimpleParticleVfx : SimpleVfx
{
    protected SimpleParticleVfx(VfxType type, Particles targetParticle) : base(type)
    {
        TargetParticle = targetParticle;
        Add(targetParticle);
    }

    public Particles TargetParticle { get; }
}
