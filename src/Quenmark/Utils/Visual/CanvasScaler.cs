using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>
/// Sizes and places on the canvas that everything is drawn on. Screen points count pixels from the window's lower left
/// corner, viewport points fractions of it, canvas points units from its centre.
/// </summary>
public sealed class CanvasScaler : BaseMonoSystem<CanvasScaler>
{
    /// <summary>It is as large as the canvas that the game is laid out for. The real one may be longer, see <see cref="ScreenSize"/>.</summary>
    public CanvasScaler() => Size = new Vector2(Host.CanvasWidth, Host.CanvasHeight);

    public Vector2 Ratio => Size / Host.Current.Pixels;

    public Vector2 ScreenSize => Host.Current.Stage.Size;

    /// <summary>What notches and round corners take, in canvas units.</summary>
    public IScreenHelper SafeArea => Utils.SafeArea.GetHelperInPoints(ScreenSize.X, ScreenSize.Y);

    public Vector2 ScreenToCanvasPoint(Vector2 screenPoint) => ViewportToScreenPoint(ScreenToViewportPoint(screenPoint));

    public Vector2 ScreenToViewportPoint(Vector2 screenPoint) => screenPoint / Host.Current.Pixels;

    public Vector2 WorldToViewportPoint(Vector2 worldPoint) => worldPoint * UnitsPerWorld / ScreenSize + new Vector2(0.5f);

    /// <summary>Despite its name it gives a canvas point.</summary>
    public Vector2 ViewportToScreenPoint(Vector2 viewportPoint) => (viewportPoint - new Vector2(0.5f)) * ScreenSize;

    /// <summary>In canvas units, for a size that does not depend on the screen's density. Zero asks for the usual banner.</summary>
    public Vector2 GetBannerSize(Vector2 size) => size.LengthSquared() < 1e-10f
        ? ScreenSize * new Vector2(1, 0.15f)
        : new BannerSizeHelper(size).GetSizeInPoints(ScreenSize.X, ScreenSize.Y);
}
