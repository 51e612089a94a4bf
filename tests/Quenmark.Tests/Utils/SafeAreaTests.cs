/*
 * Checks how the screen's unsafe insets and its density turn into canvas units, and how nodes
 * adapt to them. The constructor sets the insets and then sets up a CanvasScaler on the stage,
 * which the tests reach through its static Instance. The screen of 1440 by 2560 pixels gives a
 * canvas of 720 by 1280, so one unit is two pixels until a test resizes the host.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;
using SkiaSharp;

namespace Quenmark.Tests.Utils;

public sealed class SafeAreaTests : IDisposable
{
    private readonly HeadlessHost _host = new(1440, 2560);

    public SafeAreaTests()
    {
        _host.Device.SafeInsets = new Insets(Left: 10, Right: 20, Top: 100, Bottom: 60);
        CanvasScaler scaler = new();
        _host.Stage.Add(scaler);
        scaler.Setup();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void InsetsAreMeasuredInTheUnitsOfTheCanvas()
    {
        // Half the pixel insets: 100, 60, 10 and 20 become 50, 30, 5 and 10. The second reading
        // must give the same result.
        Assert.Equal((50, 30, 5, 10), Offsets(CanvasScaler.Instance.SafeArea));
        Assert.Equal((50, 30, 5, 10), Offsets(CanvasScaler.Instance.SafeArea));
        // In a space 360 wide a point is four pixels, so the top inset is 100 / 4 = 25.
        Assert.Equal((25, 15, 2.5f, 5), Offsets(SafeArea.GetHelperInPoints(360, 640)));
        _host.Resize(new Vector2(1440, 1280)); // wide: the canvas grows to the sides, and a unit is a pixel now
        Assert.Equal((100, 60, 10, 20), Offsets(CanvasScaler.Instance.SafeArea));
        // Changed insets must show in the next reading, without another Setup.
        _host.Device.SafeInsets = default; // full screen no more
        Assert.Equal((0, 0, 0, 0), Offsets(CanvasScaler.Instance.SafeArea));

        static (float, float, float, float) Offsets(IScreenHelper area) => (area.OffsetTop, area.OffsetBottom, area.OffsetLeft, area.OffsetRight);
    }

    [Fact]
    public void ADeviceThatReportsWronglyIsCorrected()
    {
        _host.Device.Model = "samsung SM-A115M";
        // For this model the bottom is 25 in both units, where the insets alone would give 30 and
        // 15.
        Assert.Equal(25, CanvasScaler.Instance.SafeArea.OffsetBottom);
        Assert.Equal(25, SafeArea.GetHelperInPoints(360, 640).OffsetBottom);
    }

    [Fact]
    public void NodesKeepClearOfTheUnsafeSides()
    {
        // The trait replaces y instead of adding to it: -50 for the inset and -20 for the offset
        // give -70, and the 4 is lost. x is left alone.
        Picture counter = new() { Anchor = Anchor.Top, Position = new Vector2(3, 4), Traits = { new RectPositionSafeAreaComponent { Direction = Direction.Up, Offset = -20 } } };
        // The height becomes 30 + 100 = 130 in place of 7; the width follows from the anchors,
        // which span the canvas.
        Picture bar = new() { Anchor = new Anchor(new(0, 0), new(1, 0)), Size = new Vector2(0, 7), Traits = { new RectSizeSafeAreaSupport { Direction = Direction.Down, Offset = 100 } } };
        // Left is not among the directions, so that side stays at 0 despite its inset of 5.
        Picture screen = new() { Anchor = Anchor.Fill, Traits = { new StretchRectTransformSafeAreaComponent { Direction = Direction.Up | Direction.Right | Direction.Down } } };
        // Negative turns the sign, so the node reaches 50 units outward over the unsafe side.
        Picture scenery = new() { Anchor = Anchor.Fill, Traits = { new StretchRectTransformSafeAreaComponent { Direction = Direction.Up, Negative = true } } };
        // Chosen sides are overwritten with inset plus offset, 5 + 6 = 11 and 30 + 6 = 36; the
        // other two keep 2 and 3.
        Label label = new(new TextStyle(SKTypeface.Default, 20, SKColors.White)) { Margins = new Insets(1, 2, 3, 4), Traits = { new TextMarginSafeAreaSupport { Direction = Direction.Left | Direction.Down, Offset = 6 } } };
        _host.Stage.Add(counter, bar, screen, scenery, label);
        Assert.Equal(new Vector2(3, -70), counter.Position);
        Assert.Equal(new Vector2(720, 130), bar.Size);
        Assert.Equal((new Vector2(0, 30), new Vector2(-10, -50)), (screen.LowerLeftOffset, screen.UpperRightOffset));
        Assert.Equal(new Vector2(0, 50), scenery.UpperRightOffset);
        Assert.Equal(new Insets(Left: 11, Right: 2, Top: 3, Bottom: 36), label.Margins);
    }

    [Fact]
    public void BannersHaveTheirSizeOnEveryScreen()
    {
        CanvasScaler canvas = CanvasScaler.Instance;
        Assert.Equal(new Vector2(720, 192), canvas.GetBannerSize(Vector2.Zero));
        _host.Device.Dpi = 420;
        _host.Resize(new Vector2(1080, 2340));
        // Both sides are multiplied by 2.62, which is 420 / 160 = 2.625 held to two decimals.
        // Points equal pixels here because the given space is the screen's own size.
        Assert.Equal(new Vector2(838.4f, 131), new BannerSizeHelper(new Vector2(320, 50)).GetSizeInPoints(1080, 2340));
        _host.Device.Dpi = 400;
        // The factor is 400 / 160 = 2.5, and halves round to the even number: 2.5 to 2, 7.5 to 8.
        Assert.Equal((2, 8), (new ScreenDpiProvider().DpToPixel(1), new ScreenDpiProvider().DpToPixel(3)));
    }

    [Fact]
    public void APointIsFoundOnScreenViewportAndCanvas()
    {
        CanvasScaler canvas = CanvasScaler.Instance;
        Assert.Equal((new Vector2(720, 1280), new Vector2(0.5f)), (canvas.Size, canvas.Ratio));
        // Screen points count from the lower left corner and canvas points from the centre, so the
        // upper left corner is (-360, 640).
        Assert.Equal(new Vector2(-360, 640), canvas.ScreenToCanvasPoint(new Vector2(0, 2560)));
        Assert.Equal(new Vector2(0.5f, 0.6f), canvas.WorldToViewportPoint(new Vector2(0, 1)));
        // The result counts from the centre in canvas units: 0.1 above the middle is 0.1 * 1280 =
        // 128. Close allows for float rounding.
        Assert.Equal(new Vector2(0, 128), canvas.ViewportToScreenPoint(new Vector2(0.5f, 0.6f)), Close);

        static bool Close(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.001f;
    }
}
