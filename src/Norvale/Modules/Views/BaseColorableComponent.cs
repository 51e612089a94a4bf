/*
 * Gives labels, pictures and particles one common way to be colored. Each subclass passes the
 * color on to its Component, which is looked up at first use and throws if the node has none.
 */
using Kiln;
using SkiaSharp;

namespace Norvale.Modules;

/// <summary>Something that can be colored, whatever it is.</summary>
public abstract class BaseColorableComponent<T> : BaseComponent<T> where T : class
{
    public abstract void SetColor(SKColor color);
}

public sealed class ColorableLabelComponent : BaseColorableComponent<Label>
{
    public override void SetColor(SKColor color) => Component.Color = color;
}

public sealed class ColorableSpriteComponent : BaseColorableComponent<Picture>
{
    public override void SetColor(SKColor color) => Component.Color = color;
}

/// <summary>
/// Swaps in a changed copy of the settings, so a preset shared with other particles keeps its
/// color.
/// </summary>
public sealed class ColorableParticleComponent : BaseColorableComponent<Particles>
{
    /// <summary>For the particles to come.</summary>
    public override void SetColor(SKColor color) => Component.Settings = Component.Settings with { Color = color };
}
