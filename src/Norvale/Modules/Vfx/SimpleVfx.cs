namespace Norvale.Modules;

/// <summary>An effect that only shows.</summary>
public abstract class SimpleVfx(VfxType type) : BaseVfx
{
    public override object GetKey() => type;
}
