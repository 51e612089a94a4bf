/*
 * Checks what reaches the screen, how often it is painted and what happens when drawing fails. A
 * test builds nodes on the stage of a HeadlessHost, steps it, and reads single pixels, the drawn
 * frames or the count that CountingArt keeps of its own paintings. The window is 720 by 1280
 * unless a test says otherwise, and positions count from its middle with y upwards, so (100, 20)
 * is the pixel (460, 620). Failures are caught by setting host.Failed to fill a list. The private
 * nodes and pictures at the end provide the failures, the counts and a pattern that shows whether
 * a picture was cropped or stretched.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

public sealed class DrawingTests
{
    [Fact]
    public void OnlyWhatCanBeSeenDrawsAFrame()
    {
        using HeadlessHost host = new();
        Label label = new(Styles.Body, "a");
        Node hidden = new() { Alpha = 0, Children = { label } };
        host.Stage.Add(hidden);
        // The first frames must be over before they are counted, or one of them would pass for a
        // frame drawn by the changes below.
        host.Step(2);
        int drawn = host.DrawnFrames;
        label.Text = "b";
        hidden.Position = Vector2.One;
        host.Step();
        Assert.Equal(drawn, host.DrawnFrames);
        hidden.Alpha = 1;
        // Two steps but one frame: the second step finds nothing changed.
        host.Step(2);
        Assert.Equal(drawn + 1, host.DrawnFrames);
    }

    [Fact]
    public void ANodeThatCannotBeDrawnIsReportedAndTheOthersAreDrawn()
    {
        using HeadlessHost host = new();
        List<string> failures = [];
        host.Failed = failure => failures.Add(failure.Message);
        host.Stage.Add(
            new Node { ClipsChildren = true, Size = new Vector2(5), Children = { new BrokenNode(), new BoundlessNode() } },
            new Picture(Pixels.Plain(SKColors.Orange)) { Size = new Vector2(10) });
        host.Step();
        // This pixel lies 4 from the middle in both directions: inside the orange square, which
        // reaches 5, but outside the clip of the failing nodes' parent, which reaches 2.5. It is
        // orange only if that clip and the one left by BrokenNode are both undone.
        Assert.Equal(("broken, boundless", SKColors.Orange), (failures.Take(), host.Pixel(356, 644)));
    }

    [Fact]
    public void AReflectionShowsInTheOldPlaceWhatFadesElsewhere()
    {
        using HeadlessHost host = new();
        Node original = new Picture(Pixels.Plain(SKColors.Orange)) { Size = new Vector2(10), Position = new Vector2(50, 20), Scale = new Vector2(2) };
        Node home = new() { Position = new Vector2(100, 0), Children = { original } };
        Node elsewhere = new() { Alpha = 0, Scale = new Vector2(3) };
        host.Stage.Add(home, elsewhere);
        home.Add(new Reflection(original));
        elsewhere.Add(original);
        host.Step();
        // The middle is at 100 + 50 and 20, the pixel (510, 620), and 10 at scale 2 reaches 10 to
        // each side. Neither the scale of 3 nor the alpha of 0 of the new parent may count, and
        // the original itself leaves no ink.
        Assert.Equal(new SKRectI(500, 610, 520, 630), host.FindInk());
    }

    [Fact]
    public void ADamagedPictureIsReportedOnceAndShowsNothing()
    {
        string path = Path.GetTempFileName();
        File.WriteAllText(path, "<svg");
        using HeadlessHost host = new();
        List<string> failures = [];
        host.Failed = failure => failures.Add(failure.Message);
        Picture damaged = new(new SvgArt(path).InWidth(40));
        host.Stage.Add(new Picture(Pixels.Plain(SKColors.Orange)) { Size = new Vector2(10) }, damaged);
        host.Step();
        // Without this the second step would have nothing to draw, and a repeated report would go
        // unnoticed.
        host.Stage.Redraw();
        host.Step();
        File.Delete(path);
        Assert.Contains(path, Assert.Single(failures));
        // The width comes from InWidth, not from the unreadable file. The damaged picture lies
        // over the orange one, which still shows at the middle.
        Assert.Equal((40, SKColors.Orange), (damaged.Size.X, host.Pixel(360, 640)));
    }

    [Fact]
    public void ARecordingDrawsWhatItsFileDrewAndADamagedOneLeavesThatToTheFile()
    {
        // The view box does not start at zero, and there are a gradient, a curve and a half
        // transparent shape, so a recording that loses an offset, a colour or an opacity gives
        // other pixels.
        const string Drawing = """
            <svg viewBox="3 2 40 30"><linearGradient id="g"><stop stop-color="red"/><stop offset="1" stop-color="blue"/></linearGradient>
            <path fill="url(#g)" d="M5 5h30l-9 20z"/><circle cx="20" cy="9" r="5" opacity=".5"/></svg>
            """;
        using HeadlessHost host = new();
        List<string> failures = [];
        host.Failed = failure => failures.Add(failure.Message);
        string folder = Directory.CreateTempSubdirectory().FullName, path = Path.Combine(folder, "a.svg");
        PackagedFiles files = new(folder);
        File.WriteAllText(path, Drawing);
        byte[] drawn = Draw(files.LoadArt("a"));
        // Leaves the recording beside the path, with RecordingEnding added, and takes the drawing
        // away. From here on the three ways to load it have to find the recording.
        SvgArt.Record(path);
        Assert.False(File.Exists(path));
        Assert.All([files.LoadArt("a"), files.LoadArt("a.svg"), new SvgArt(path)], art => Assert.Equal(drawn, Draw(art)));

        byte[] recording = File.ReadAllBytes(path + SvgArt.RecordingEnding);
        // Nothing at all, an end cut off, and bytes that are wrong from the start.
        foreach (byte[] damaged in (byte[][])[[], recording[..^20], [.. recording.Reverse()]])
        {
            File.WriteAllBytes(path + SvgArt.RecordingEnding, damaged);
            // In the first round this shows that the sound recording drew without a report, later
            // that the drawing's file stepped in silently for a damaged one.
            Assert.Empty(failures);
            // The drawing's file is missing here, so the damage has to be reported with its path.
            // LoadArt must still give an object, as Draw does not accept null.
            Assert.NotEqual(drawn, Draw(files.LoadArt("a")));
            Assert.Contains(path, failures.Take());
            File.WriteAllText(path, Drawing);
            Assert.Equal(drawn, Draw(files.LoadArt("a")));
            // The next damaged recording must again stand alone, without a drawing to fall back
            // on.
            File.Delete(path);
        }
        Directory.Delete(folder, recursive: true);

        static byte[] Draw(Art? art)
        {
            using SKBitmap pixels = new(80, 60);
            using SKCanvas canvas = new(pixels);
            art!.Draw(canvas, new Vector2(80, 60));
            return pixels.Bytes;
        }
    }

    [Fact]
    public void ArtIsPaintedOnceForEachSizeItRestsIn()
    {
        using HeadlessHost host = new();
        CountingArt prepared = new(), resized = new();
        // Painted on another thread, for the size and scale it will be shown in. Waiting for it
        // keeps the count from being read while it still changes.
        Task.Run(() => prepared.Prepare(host.Stage.Size, host.PixelScale)).Wait();
        Picture picture = new(resized) { Size = new Vector2(300) };
        // Two pictures share one art at the same size, and one painting serves both.
        host.Stage.Add(new Picture(prepared) { Anchor = Anchor.Fill }, picture, new Picture(resized) { Size = new Vector2(300) });
        host.Step(2);
        Assert.Equal((1, 1), (prepared.Paintings, resized.Paintings));
        picture.SizeTo(new Vector2(500), 0.2f);
        host.StepFor(0.5f);
        // One painting for 300 and one for 500. With a painting for each frame of the 0.2 seconds
        // there would be many more.
        Assert.Equal(2, resized.Paintings); // stretched on its way, and sharp where it stays
    }

    [Fact]
    public void SceneryIsCroppedWhileItIsResizedAndItsNeighboursAreNot()
    {
        using HeadlessHost host = new();
        Picture scenery = new(new SceneryArt()) { Size = new Vector2(300) };
        host.Stage.Add(scenery, new Picture(Pixels.Plain(SKColors.Orange)) { Size = new Vector2(10), Position = new Vector2(200, 0) });
        host.Step(2);
        Assert.Equal((SKColors.Red, SKColors.Orange), (host.Pixel(270, 640), host.Pixel(560, 640)));
        scenery.SizeTo(new Vector2(100, 300), 0.2f, Ease.OutCubic);
        host.StepFor(0.19f);
        // After 0.19 of 0.2 seconds the width is almost 100, from 310 to 410. Cropped, that is
        // just the lime third of the old 300; stretched, the lime would begin near 343 and this
        // pixel would be red.
        Assert.Equal((SKColors.Lime, SKColors.Orange), (host.Pixel(313, 640), host.Pixel(560, 640)));
    }

    /// <summary>Until then it lies packed in memory, and after that again while nobody sees it.</summary>
    [Fact]
    public void WhatWasPaintedAheadShowsTheSamePixels()
    {
        using HeadlessHost host = new();
        // Two equal pictures, so that the one prepared ahead is compared with one that is painted
        // when it is first shown.
        Art ahead = MakeSky(), now = MakeSky();
        ahead.Prepare(host.Stage.Size, host.PixelScale);
        Picture picture = new() { Anchor = Anchor.Fill };
        host.Stage.Add(picture);
        byte[] wanted = Show(now);
        Assert.Equal(wanted, Show(ahead));
        // The picture shows "ahead" at this moment, so "now" is the one out of sight, and it has
        // to come back unchanged.
        Art.TidyUp();
        Assert.Equal(wanted, Show(now));

        static Art MakeSky() => new PlateArt { Top = SKColors.Navy, Bottom = SKColors.Orange, Radius = 90 }.Blurred(9);

        byte[] Show(Art art)
        {
            picture.Art = art;
            host.Step();
            using SKImage screen = host.Canvas.Surface!.Snapshot();
            using SKPixmap pixels = screen.PeekPixels();
            // The span points into the snapshot, which is disposed on return, so the bytes have to
            // be copied.
            return pixels.GetPixelSpan<byte>().ToArray();
        }
    }

    [Fact]
    public void AGrowingMaskIsNotPaintedForEveryFrame()
    {
        using HeadlessHost host = new();
        CountingArt shape = new();
        Mask mask = new(shape) { Size = new Vector2(100), Scale = Vector2.Zero, Children = { new Picture(Pixels.Plain(SKColors.Orange)) { Anchor = Anchor.Fill } } };
        host.Stage.Add(mask);
        mask.ScaleTo(3, 0.5f);
        host.StepFor(1);
        // At scale 3 the mask is 300 wide and begins at 210, so this pixel is visible only when it
        // has grown to the end.
        Assert.Equal(SKColors.Orange, host.Pixel(220, 640));
        // Far fewer than the frames of the half second; one for each would break the upper bound.
        Assert.InRange(shape.Paintings, 1, 3);
    }

    /// <summary>A journey shows many landscapes, and the memory must not keep them all.</summary>
    [Fact]
    public void OfManyLargePicturesTheLatestAreKept()
    {
        using HeadlessHost host = new();
        CountingArt always = new();
        CountingArt[] landscapes = [.. Enumerable.Range(0, 30).Select(static _ => new CountingArt())];
        Picture picture = new() { Anchor = Anchor.Fill };
        host.Stage.Add(new Picture(always) { Anchor = Anchor.Fill }, picture);
        // After the thirty, the last but one comes again and is still kept, while the first has
        // been dropped and is painted anew.
        foreach (CountingArt landscape in landscapes.Append(landscapes[^2]).Append(landscapes[0]))
        {
            picture.Art = landscape;
            host.Step(2);
        }
        // The background is older than all the landscapes but in view the whole time, so it is not
        // dropped.
        Assert.Equal((1, 1, 2), (always.Paintings, landscapes[^2].Paintings, landscapes[0].Paintings));
    }

    [Fact]
    public void AWindowThatChangesItsSizeStretchesPicturesUntilItRests()
    {
        using HeadlessHost host = new(1000, 1400);
        host.Resize(new Vector2(720, 1280));
        // The first change of size has to settle before the picture comes, so that the count
        // begins at rest.
        host.StepFor(1);
        CountingArt scenery = new();
        host.Stage.Add(new Picture(scenery) { Anchor = Anchor.Fill });
        host.Step(2);
        for (int i = 1; i <= 20; i++)
        {
            host.Resize(new Vector2(720 + 10 * i, 1280));
            host.Step();
            // Ten pixels from the right and lower edges of the grown window: a picture left at its
            // old size would not reach there.
            Assert.Equal(SKColors.Lime, host.Pixel(710 + 10 * i, 1270)); // it fills the window all the time
        }
        Assert.Equal(1, scenery.Paintings);
        host.StepFor(0.5f);
        Assert.Equal(2, scenery.Paintings);
    }

    [Fact]
    public void TheMiddleOfSceneryKeepsItsSizeWhenTheWindowIsMaximised()
    {
        using HeadlessHost host = new(720, 1080);
        host.Stage.Add(new Picture(new SceneryArt()) { Anchor = Anchor.Fill });
        host.Step(2);
        host.Resize(new Vector2(1920, 1080));
        host.Step();
        // The old painting has its lime from 240 to 480, 240 wide. Kept at that size around the
        // new middle it spans 840 to 1080, so 1100 is red. Stretched to 1920 it would span 640 to
        // 1280 and be lime there.
        Assert.Equal((SKColors.Lime, SKColors.Red), (host.Pixel(960, 540), host.Pixel(1100, 540)));
        host.StepFor(0.5f);
        Assert.Equal(SKColors.Lime, host.Pixel(1100, 540)); // its own picture has come
    }

    [Fact]
    public void OverlappingPartsFadeAsOne()
    {
        using HeadlessHost host = new();
        TextStyle style = new(Styles.Title.Typeface, 400, SKColors.White) { OutlineColor = SKColors.Red, OutlineWidth = 30 };
        Line line = new() { Width = 40, Color = SKColors.White, Alpha = 0.5f };
        host.Stage.Add(new Label(style, "I") { Alpha = 0.5f }, line);
        // These points are in units of 128 pixels: -3 is the row 1024, and the corner is at 360 in
        // it.
        line.Follow([new Vector2(-2, -3), new Vector2(0, -3), new Vector2(0, -4)]);
        host.Step();
        SKColor letter = host.Pixel(360, 640);
        // White over black has equal parts of red and green; a red outline beneath the half
        // transparent letter would add red alone.
        Assert.Equal(letter.Red, letter.Green); // no outline shines through
        Assert.Equal(host.Pixel(200, 1024), host.Pixel(360, 1024)); // nor is the corner brighter than the line
    }

    [Fact]
    public void PicturesFillMaskTintAndFitTheirBox()
    {
        using HeadlessHost host = new();
        host.Stage.Add(new Picture(Pixels.Plain(SKColors.Lime)) { Size = new Vector2(200), Fill = 0.25f, FillFrom = FillFrom.Clock });
        host.Step();
        // A quarter of the clock is the part from twelve to three: the first pixel lies up and
        // right of the middle, the second up and left.
        Assert.Equal((SKColors.Lime, SKColors.Black), (host.Pixel(400, 600), host.Pixel(320, 600)));

        host.Stage.Add(new Mask(new PlateArt { Top = SKColors.White })
        {
            Size = new Vector2(200),
            Children = { new Picture(Pixels.Plain(SKColors.Blue)) { Anchor = Anchor.Fill } },
        });
        host.Step();
        // Five pixels in from the mask's corner the plate's rounding has already cut the blue
        // away. The lime quarter does not reach there either, so black shows.
        Assert.Equal((SKColors.Blue, SKColors.Black), (host.Pixel(360, 640), host.Pixel(265, 545)));

        Picture white = new(Pixels.Plain(SKColors.White)) { Size = new Vector2(50), Color = SKColors.Yellow, Tint = SKColors.Cyan };
        Picture grey = new(Pixels.Plain(SKColors.Red)) { Size = new Vector2(50), Position = new Vector2(100, 0), Grayscale = 1 };
        Picture wide = new(new PlateArt { Top = SKColors.Red, Radius = 0, OwnSize = new Vector2(100, 50) })
        {
            Size = new Vector2(100),
            Position = new Vector2(-200, 0),
            Fit = PictureFit.Inside,
        };
        host.Stage.Add(white, grey, wide);
        host.Step();
        SKColor withoutColor = host.Pixel(460, 640);
        // The two colours multiply: yellow has no blue and cyan no red, which leaves green.
        Assert.Equal(SKColors.Lime, host.Pixel(360, 640));
        Assert.True(withoutColor.Red == withoutColor.Green && withoutColor.Red > 0);
        // The box is 100 high, but a picture twice as wide as high fills just the rows 615 to 665
        // of it. Row 600 is in the box and stays empty.
        Assert.Equal((SKColors.Black, SKColors.Red), (host.Pixel(160, 600), host.Pixel(160, 640)));
    }

    [Fact]
    public void ASlicedPictureKeepsItsBorder()
    {
        using HeadlessHost host = new();
        using SKBitmap framed = new(30, 30);
        framed.Erase(SKColors.Red);
        framed.Erase(SKColors.White, new SKRectI(10, 10, 20, 20));
        Art picture = new BitmapArt(SKImage.FromBitmap(framed));
        host.Stage.Add(new Picture(picture.Sliced(new Insets(10, 10))) { Size = new Vector2(200) });
        host.Stage.Add(new Picture(picture.Sliced(new Insets(99, 99))) { Size = new Vector2(20), Position = new Vector2(0, 300) });
        host.Step();
        // The left edge is at 260 and the border stays 10 wide, so 265 is red and 275 white.
        // Stretched as a whole, the border would be about 67 wide and both would be red.
        Assert.Equal((SKColors.Red, SKColors.White), (host.Pixel(265, 640), host.Pixel(275, 640)));
        Assert.Equal(SKColors.Red, host.Pixel(352, 332)); // wider than the picture: it shows all the same
    }

    [Fact]
    public void BlurredSceneryKeepsItsBrightnessAtTheEdgesOfTheWindow()
    {
        using HeadlessHost host = new();
        using SKBitmap white = new(9, 16);
        white.Erase(SKColors.White);
        host.Stage.Add(new Picture(new BitmapArt(SKImage.FromBitmap(white)).Blurred(10)) { Anchor = Anchor.Fill });
        host.Step();
        // The first and the last pixel of the window. A blur that mixed in the emptiness beyond
        // the edge would darken them against the black.
        Assert.Equal((SKColors.White, SKColors.White), (host.Pixel(0, 0), host.Pixel(719, 1279)));
    }

    [Fact]
    public void ATrailShowsWhereItsNodeHasBeenAndAgesAway()
    {
        using HeadlessHost host = new();
        Trail trail = new() { Lifetime = 0.5f, Position = new Vector2(-200, 0) };
        host.Stage.Add(trail);
        trail.MoveTo(new Vector2(200, 0), 0.4f, Ease.Linear);
        // The node moves 1000 pixels a second. It passed 540 some 0.02 seconds ago and 200 some
        // 0.36 seconds ago; with a lifetime of 0.5 both still show, the older much fainter.
        host.StepFor(0.4f);
        (int young, int old) = (host.Pixel(540, 640).Red, host.Pixel(200, 640).Red);
        Assert.True(young > 2 * old && old > 0, $"{young} at its head, {old} at its end");

        trail.IsEmitting = false;
        trail.Position = new Vector2(0, 400);
        host.Step();
        trail.IsEmitting = true;
        host.Step(2);
        Assert.Equal(SKColors.Black, host.Pixel(360, 440)); // no line to where it jumped
        // Longer than the lifetime, so what was left behind is gone. After that a resting trail
        // must not ask for frames, though it is emitting.
        host.StepFor(0.6f);
        int drawn = host.DrawnFrames;
        host.StepFor(0.2f);
        Assert.Equal(drawn, host.DrawnFrames);
    }

    [Fact]
    public void ATrailThatTurnsHasNeitherTeethNorSeams()
    {
        using HeadlessHost host = new();
        // Neither age nor colour may vary along the band, so its brightness depends on the
        // geometry alone: the lifetime outlasts the test, and the gradient is white throughout.
        Trail trail = new() { Lifetime = 10, Color = SKColors.White.WithAlpha(0x80), Aging = new Gradient((0, SKColors.White)), StepLength = 0 };
        host.Stage.Add(trail);
        for (int degrees = 0; degrees <= 200; degrees += 4)
        {
            trail.Position = Turn(degrees, 60);
            host.Step();
        }
        for (int degrees = 10; degrees < 190; degrees++)
        {
            // Half transparent white on black gives about 0x80. Where two pieces overlap it would
            // be about 0xC0, and in a gap darker. The first and last ten degrees are left out, as
            // the trail ends there.
            Assert.All((float[])[54, 57, 60, 63, 66], radius => Assert.InRange(host.Pixel(Turn(degrees, radius)).Red, 0x7C, 0x84));
        }

        static Vector2 Turn(float degrees, float radius) => radius * new Vector2(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180));
    }

    /// <summary>
    /// Fails with the canvas saved and clipped to nothing. Unless the drawing restores it, whatever
    /// comes later is invisible.
    /// </summary>
    private sealed class BrokenNode : Node
    {
        protected override void Draw(Pen pen)
        {
            pen.Canvas.Save();
            pen.Canvas.ClipRect(SKRect.Empty);
            throw new InvalidOperationException("broken");
        }
    }

    /// <summary>
    /// Fails when its size is asked for, before there is anything to draw.
    /// </summary>
    private sealed class BoundlessNode : Node
    {
        protected override Vector2 NaturalSize => throw new InvalidOperationException("boundless");
    }

    /// <summary>Red on both sides, with a lime third in the middle.</summary>
    private sealed class SceneryArt : Art
    {
        protected override bool IsDetailed => true;

        /// <summary>
        /// Makes a resized picture show the middle of its old painting instead of the whole of it
        /// stretched.
        /// </summary>
        protected override bool IsCropped => true;

        protected override void Paint(SKCanvas canvas, Vector2 size)
        {
            canvas.Clear(SKColors.Red);
            using SKPaint lime = new() { Color = SKColors.Lime };
            canvas.DrawRect(size.X / 3, 0, size.X / 3, size.Y, lime);
        }
    }

    /// <summary>
    /// Detailed but not cropped, so its painting is kept and stretched while the size changes.
    /// Paint runs when a new painting is needed, not for each frame, and that is what the count
    /// shows. The solid lime also serves as a mask that hides nothing inside its bounds.
    /// </summary>
    private sealed class CountingArt : Art
    {
        public int Paintings { get; private set; }

        protected override bool IsDetailed => true;

        protected override void Paint(SKCanvas canvas, Vector2 size)
        {
            Paintings++;
            canvas.Clear(SKColors.Lime);
        }
    }
}
