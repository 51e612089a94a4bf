/*
 * Draws a captioned plate at one of nine window positions, where a banner would be. The
 * constructor picks the anchor, takes a size and adds picture and label; from then on each frame
 * compares the window with the one last measured and takes a new size when they differ.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;
using Platform.Advertising;
using QuenMark.Utils;

namespace Norvale.Services.Ads;

/// <summary>Stands in a banner's place, and says so.</summary>
public sealed class AdBanner : Node
{
    private Vector2 _window;

    public AdBanner(BannerPlace place)
    {
        Layer = Layers.AdBanner;
        Anchor = FindAnchor(place);
        Pivot = Anchor.Min;
        FollowWindow();
        Add(new Picture(Plates.Inset) { Anchor = Anchor.Fill }, new Label(Texts.Caption) { Anchor = Anchor.Fill }.Saying("Dialog.AdBreak.Banner"));
    }

    protected override void OnFrame(float seconds)
    {
        if (_window != Host.Current.Pixels)
        {
            FollowWindow();
        }
    }

    /// <summary>
    /// Window and size change together, so an equal window in OnFrame means that the size still
    /// fits.
    /// </summary>
    private void FollowWindow() => (_window, Size) = (Host.Current.Pixels, CanvasScaler.Instance.GetBannerSize(LocalBannerAds.BannerSize));

    /// <summary>
    /// Center also serves any value that is not listed.
    /// </summary>
    private static Anchor FindAnchor(BannerPlace place) => place switch
    {
        BannerPlace.TopLeft => Anchor.TopLeft,
        BannerPlace.TopCenter => Anchor.Top,
        BannerPlace.TopRight => Anchor.TopRight,
        BannerPlace.CenterLeft => Anchor.Left,
        BannerPlace.CenterRight => Anchor.Right,
        BannerPlace.BottomLeft => Anchor.BottomLeft,
        BannerPlace.BottomCenter => Anchor.Bottom,
        BannerPlace.BottomRight => Anchor.BottomRight,
        _ => Anchor.Center,
    };
}
