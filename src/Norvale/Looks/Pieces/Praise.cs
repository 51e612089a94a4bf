/*
 * Shows a caption on a coloured cloth, with a star at each upper corner when asked. Show by number
 * looks up cloth and rim in Sets and passes them to the other Show, which replaces the whole look,
 * so one node can be reused for any text and set.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>"Lovely!" on a pennant, in one of four sets of colors. The last one is for a full crossword and has stars.</summary>
public class Praise : Row
{
    /// <summary>
    /// The order matters: callers choose by index, and the last entry is the one that gets stars.
    /// </summary>
    private static readonly (Art Cloth, SKColor Rim)[] Sets =
    [
        (new PennantArt(Theme.Rgb(0x2CB5AD), Theme.DeepSea), Theme.SeaEdge),
        (new PennantArt(Theme.Rgb(0x5DB6EA), Theme.Rgb(0x2C86C4)), Theme.Rgb(0x15527F)),
        (new PennantArt(Theme.Rgb(0xFF7A55), Theme.DarkCoral), Theme.Rgb(0x9E2F17)),
        (new PennantArt(Theme.Rgb(0xFFD56B), Theme.Rgb(0xF5A623)), Theme.Rgb(0x8A5206)),
    ];

    private readonly Picture _cloth = new() { Anchor = Anchor.Fill };
    private readonly Node _stars;

    public Praise()
    {
        (Rotation, LeastSize, Padding, FadesAsOne) = (3, new Vector2(0, 84), new Insets(52, 52, 0, 8), true);
        _stars = new Node { Anchor = Anchor.Fill, Children = { Star(Anchor.TopLeft, 14), Star(Anchor.TopRight, -12) } };
        Add(_cloth, Caption, _stars);
        // Gives cloth and caption a valid look from the start. It has to follow the creation of
        // _stars, which Show switches on or off.
        Show("", 0);
    }

    public static int SetCount => Sets.Length;

    public Label Caption { get; } = new(Texts.Praise);

    /// <summary>
    /// The set must be from 0 to SetCount - 1; anything else throws.
    /// </summary>
    public void Show(string text, int set) => Show(text, Sets[set].Cloth, Sets[set].Rim, hasStars: set == SetCount - 1);

    public void Show(string text, Art cloth, SKColor rim, bool hasStars)
    {
        _cloth.Art = cloth;
        Caption.Text = text;
        Caption.Style = Texts.Praise with { OutlineColor = rim, ShadowColor = rim };
        _stars.Active = hasStars;
    }

    private static Picture Star(Anchor corner, float degrees) =>
        new(Assets.Icon("star", 64)) { Anchor = corner, Position = new Vector2(0, -4), Rotation = degrees };
}
