using Kiln;

namespace QuenMark.Utils;

/// <summary>Sizes that look the same on every screen, in its pixels.</summary>
public sealed class ScreenDpiProvider : IScreenDpiProvider
{
    /// <summary>Where one such unit is one pixel.</summary>
    private const float BaseDpi = 160;

    public float GetDPI() => Host.Current.Device.Dpi;

    public float GetDPIScale() => GetDPI() / BaseDpi;

    public int DpToPixel(float dp) => (int)MathF.Round(GetDPIScale() * dp);
}
