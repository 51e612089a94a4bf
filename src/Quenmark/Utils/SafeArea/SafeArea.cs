using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

public static class SafeArea
{
    private static readonly HostLocal<AndroidScreenHelper?> Measured = new();

    /// <summary>Measured again when a window has moved to a screen with a notch, or away from it.</summary>
    public static IScreenHelper ScreenHelper =>
        Measured.Value is { } helper && helper.Insets == Host.Current.Device.SafeInsets ? helper : Measured.Value = new AndroidScreenHelper();

    /// <summary>The margins in the units of a canvas.</summary>
    public static IScreenHelper GetHelperInPoints(float canvasWidth, float canvasHeight)
    {
        Vector2 ratio = new Vector2(canvasWidth, canvasHeight) / Host.Current.Pixels;
        ScreenHelper.ChangeRatio(ratio.X, ratio.Y);
        return ScreenHelper;
    }
}
