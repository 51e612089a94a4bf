using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

public static class SafeArea
{
    private static readonly HostLocal<IScreenHelper> Helper = new(static () => new AndroidScreenHelper());

    public static IScreenHelper ScreenHelper => Helper.Value;

    /// <summary>The margins in the units of a canvas.</summary>
    public static IScreenHelper GetHelperInPoints(float canvasWidth, float canvasHeight)
    {
        Vector2 ratio = new Vector2(canvasWidth, canvasHeight) / Host.Current.Pixels;
        ScreenHelper.ChangeRatio(ratio.X, ratio.Y);
        return ScreenHelper;
    }
}
