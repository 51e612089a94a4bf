using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A printed photo of a stage of the journey, with a tick when it is done.</summary>
public class StagePrint : Picture
{
    private const float Rim = 8, Shape = 1.66f;

    private static readonly Art Paper = new PlateArt
    {
        Top = Theme.White,
        EdgeColor = Theme.PaperEdge,
        EdgeHeight = 4,
        Radius = 14,
        Shadow = Shadows.Normal,
    };

    private static readonly Art Nothing = Plates.Flat(Theme.Rgb(0xE9DDC4), 9);

    private readonly Picture _mile = new(Assets.Icon("mile", 60)) { Alpha = 0.4f };

    public StagePrint(float width = 184) : base(Paper)
    {
        // The photo's height follows from its own width, then rims and the paper's 4 high edge are
        // added: 184 gives 168 wide, 168 * 1.66 = 278.88 high, and 298.88 in all. The mask's
        // offsets take off the same 8, 8 and 4, so change them together.
        Size = new Vector2(width, (width - 2 * Rim) * Shape + 2 * Rim + 4);
        Photo = new Picture { Anchor = Anchor.Fill, Fit = PictureFit.Cover };
        Tick = new Picture(Assets.Icon("tick", 56)) { Anchor = Anchor.Bottom, Position = new Vector2(0, 8), Active = false };
        Add(
            new Mask(Nothing)
            {
                Anchor = Anchor.Fill,
                LowerLeftOffset = new Vector2(Rim, Rim + 4),
                UpperRightOffset = new Vector2(-Rim),
                Children = { new Picture(Nothing) { Anchor = Anchor.Fill }, _mile, Photo },
            },
            Tick);
    }

    /// <summary>Without art it shows that the picture is missing.</summary>
    public Picture Photo { get; }

    public Picture Tick { get; }
}
