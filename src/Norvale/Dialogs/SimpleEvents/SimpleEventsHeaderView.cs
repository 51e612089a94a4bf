/*
 * Draws an event's header: a background picture with rounded upper corners, a thin strip along its
 * lower edge, and two copies of the progress icon. The constructor builds the layout without art;
 * UpdateView supplies it and can be called again for another event.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>The picture at the top of an event's dialog, below its ribbon: where the event takes place, and what it is about.</summary>
public sealed class SimpleEventsHeaderView : Node
{
    public const float Height = 204;

    private const float CornerRadius = 30;

    private readonly Picture _eventBackgroundImage = new() { Anchor = Anchor.Fill, Fit = PictureFit.Cover };
    private readonly Picture _large = Decoration(112, new Vector2(-210, -30));
    private readonly Picture _small = Decoration(52, new Vector2(-128, -2));

    public SimpleEventsHeaderView()
    {
        // Stretches along the parent's top edge, one border in from the top and sides. The offsets
        // differ by 204 vertically, so the height stays fixed while the width follows the parent.
        Anchor = new Anchor(new Vector2(0, 1), Vector2.One);
        (LowerLeftOffset, UpperRightOffset) = (new Vector2(AirmailArt.Border, -AirmailArt.Border - Height), new Vector2(-AirmailArt.Border));
        Add(
            new Node
            {
                Anchor = Anchor.Fill,
                ClipsChildren = true,
                Children =
                {
                    // Its lower corners lie outside.
                    new Mask(Plates.Flat(Theme.White, CornerRadius))
                    {
                        // Reaching 30 lower makes the mask 234 high; the clipping parent cuts that
                        // overhang off, which leaves the lower edge straight.
                        Anchor = Anchor.Fill,
                        LowerLeftOffset = new Vector2(0, -CornerRadius),
                        Children = { _eventBackgroundImage },
                    },
                    new Picture(Plates.Flat(Theme.PaperEdge, 0)) { Anchor = new Anchor(Vector2.Zero, new Vector2(1, 0)), UpperRightOffset = new Vector2(0, 4) },
                },
            },
            _large,
            _small);
    }

    public void UpdateView(SimpleEventsChainOfTilesRewardsDialogInfoComponent look)
    {
        _eventBackgroundImage.Art = look.HeaderBackground.Value;
        // Both decorations share one piece of art and differ only in size and place.
        _large.Art = _small.Art = look.ProgressElementIcon.Value;
    }

    private static Picture Decoration(float size, Vector2 position) => new() { Size = new Vector2(size), Position = position, Fit = PictureFit.Inside };
}
