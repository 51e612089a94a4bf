using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>What a dialog is about, large and in its own light.</summary>
public class Hero : Node
{
    public const float IconSize = 232;

    private static readonly Art Rays = new RaysArt();

    public Hero(string icon) : this(new Picture(Assets.Icon(icon, IconSize)))
    {
    }

    /// <summary>Only the light, for something still to come.</summary>
    public Hero() : this(new Picture())
    {
    }

    private Hero(Picture icon)
    {
        Icon = icon;
        Add(new Picture(Rays) { Size = new Vector2(3 * IconSize) }, Icon);
    }

    public Picture Icon { get; }
}
