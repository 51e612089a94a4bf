using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>What a dialog is about, large and in its own light.</summary>
public class Hero : Node
{
    public const float IconSize = 232;

    private static readonly Art Rays = new RaysArt();

    public Hero(string icon)
    {
        Icon = new Picture(Assets.Icon(icon, IconSize));
        Add(new Picture(Rays) { Size = new Vector2(3 * IconSize) }, Icon);
    }

    public Picture Icon { get; }
}
