namespace Norvale.Modules.Vfx;

/// <summary>An effect that only shows.</summary>
public abstract class SimpleVfx(VfxType type) : BaseVfx
{
    public override object GetKey() => type;
}
