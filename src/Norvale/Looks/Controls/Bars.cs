using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Bars that show how far something is, or that scroll.</summary>
public static class Bars
{
    public const float Height = 32;

    public static ProgressBar Progress(float width = Theme.ContentWidth) => new()
    {
        Size = new Vector2(width, Height),
        Groove = Plates.Groove,
        Filling = Plates.Filling,
        Inset = 4,
    };

    /// <summary>A progress bar that the player drags.</summary>
    public static Slider Slider(float width = Theme.ContentWidth) => new()
    {
        Size = new Vector2(width, Height),
        Bar = Progress(width),
        Knob = new Picture(Plates.Knob) { Size = new Vector2(44) },
    };

    /// <summary>Beside a list that may be longer than its window.</summary>
    public static ScrollBar Scroll(ScrollView view) => new()
    {
        View = view,
        Groove = Plates.ScrollGroove,
        Thumb = Plates.ScrollThumb,
        Size = new Vector2(8, 0),
        Anchor = new Anchor(new Vector2(1, 0), Vector2.One),
    };
}
