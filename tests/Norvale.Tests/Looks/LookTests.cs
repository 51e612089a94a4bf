/*
 * Draws landscapes, clouds, pieces of the interface and confetti without a window, and checks the
 * pixels or the state of the nodes. The simpler tests draw onto a bitmap of their own, where a
 * pixel that is not opaque is a hole. Those for whole screens put nodes on the stage of a
 * HeadlessHost, step it so that animations settle, save a picture and let ScreenFaults search it.
 * Stepping comes before measuring throughout, as nodes move with the host's time.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using SkiaSharp;

namespace Norvale.Tests;

public sealed class LookTests
{
    /// <summary>For whoever wants to see what the tests have seen.</summary>
    private static readonly string Pictures = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName;

    /// <summary>The window is black below them, and the widest shows them from edge to edge.</summary>
    [Fact]
    public void NoLandscapeHasHoles()
    {
        Vector2 frame = new(270, 480);
        using HeadlessHost host = new(1140, 480);
        using SKBitmap screen = new(new SKImageInfo(1140, 480, SKColorType.Bgra8888));
        using SKCanvas canvas = new(screen);
        // Centres the frame of 270 in a window of 1140, leaving 435 on each side that the
        // landscape has to fill beyond its own frame.
        canvas.Translate((1140 - frame.X) / 2, 0);
        string[] names = [.. Directory.GetFiles(Path.Combine(host.Packaged.Folder, "Textures")).Select(Path.GetFileName)!];
        // An empty folder would let the next check pass without looking at anything.
        Assert.NotEmpty(names);
        Assert.DoesNotContain(names, name =>
        {
            canvas.Clear();
            host.Packaged.LoadArt($"Textures/{name}")!.Draw(canvas, frame);
            return screen.Pixels.Any(static pixel => pixel.Alpha < 255);
        });
    }

    /// <summary>Some from the web end at their frame: a wide window shows them whole.</summary>
    [Theory]
    [InlineData(360, 800)]
    [InlineData(1000, 750)]
    [InlineData(1600, 900)]
    [InlineData(2100, 600)]
    public void ALandscapeFillsWindowsOfEveryShape(int width, int height)
    {
        using HeadlessHost host = new(width, height);
        using SKBitmap screen = new(width, height);
        using SKCanvas canvas = new(screen);
        // The lime plate has to stay last: the pixels read after the loop are those of the picture
        // drawn last.
        foreach (Art picture in (Art[])[host.Packaged.LoadArt("Textures/mexico-1.svg")!, new PlateArt { Top = SKColors.Lime, Radius = 0, OwnSize = new Vector2(1080, 1920) }])
        {
            canvas.Clear();
            new LandscapeArt(picture).Draw(canvas, new Vector2(width, height));
            Assert.DoesNotContain(screen.Pixels, static pixel => pixel.Alpha < 255);
        }
        Assert.Equal(SKColors.Lime, screen.GetPixel(width / 2, 1));
        // In a window of 1000 by 750 the plate is 750 * 1080 / 1920 = 422 wide, so the left edge
        // shows the backdrop. At 360 by 800 it would be 450 wide and covers the edge itself.
        Assert.Equal(width > height, screen.GetPixel(1, height / 2) != SKColors.Lime); // out of focus, and darker
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(720, 1650)]
    [InlineData(2276, 1280)]
    public void ClosedCloudsHideEverything(int width, int height)
    {
        using SKBitmap screen = new(width, height);
        using SKCanvas canvas = new(screen);
        Vector2 size = CloudBankArt.SizeOver(new Vector2(width, height));
        new CloudBankArt((Theme.Sky, Theme.Sky, Theme.Paper), isRight: false).Draw(canvas, size);
        // Moves the right bank so that its outer edge meets the window's; the two must then
        // overlap or touch in the middle.
        canvas.Translate(width - size.X, 0);
        new CloudBankArt((Theme.Sky, Theme.Sky, Theme.Paper), isRight: true).Draw(canvas, size);
        Assert.DoesNotContain(screen.Pixels, static pixel => pixel.Alpha < 250);
    }

    [Theory]
    [InlineData("screen", 720, 1280)]
    [InlineData("wide-screen", 1600, 900)]
    [InlineData("tall-screen", 1080, 2400)]
    public void AScreenOfAllPiecesIsRightInEveryWindow(string name, int width, int height)
    {
        using HeadlessHost host = new(width, height);
        PieceScreen screen = new();
        host.Stage.Add(screen);
        host.StepFor(0.5f);
        // No release follows, so the button is still held down when the picture is taken; the 0.3
        // seconds let its face sink.
        host.Press(screen.Pressed.WorldCenter);
        host.StepFor(0.3f);
        // Saved before the checks, so that a failure leaves a picture to look at.
        host.Save(Path.Combine(Pictures, name + ".png"));

        Assert.Empty(ScreenFaults.Find(host));
        // Places are given as parts of the node's size from its centre, with y upwards: -0.4 and
        // 0.36 lie near the left end, high on the face.
        Assert.Equal(Theme.Coral, ColorAt(screen.Main, new Vector2(-0.4f, 0.36f)), Near);
        Assert.Equal(Theme.CoralEdge, ColorAt(screen.Main, new Vector2(0, -0.46f)), Near);
        Assert.Equal(Theme.DarkCoral, ColorAt(screen.Pressed, new Vector2(0, -0.45f)), Near); // the face covers the edge
        // NotEqual uses the same tolerance, so the color has to be clearly different and not
        // merely unequal.
        Assert.NotEqual(Theme.DarkCoral, ColorAt(screen.Pressed, new Vector2(0, 0.48f)), Near); // and has left its place
        Assert.Equal(Tone.Off.Top, ColorAt(screen.Disabled, new Vector2(-0.4f, 0.3f)), Near);
        // The bar stands at 0.6. A part of -0.2 lies 30% along it, in the filled stretch, and 0.4
        // lies 90% along it, in the empty one.
        Assert.Equal(Theme.Sea, ColorAt(screen.Bar, new Vector2(-0.2f, -0.2f)), Near);
        Assert.Equal(Theme.Rgb(0xF2E3C2), ColorAt(screen.Bar, new Vector2(0.4f, 0)), Near);

        SKColor ColorAt(Node node, Vector2 part)
        {
            // Goes from the node's own units through the world to pixels. These count from the
            // middle of the window with y upwards, hence half the size is added and y is turned
            // round when reading.
            Vector2 pixel = node.ToWorld(node.Bounds.Center + node.Size * part) * Node.UnitsPerWorld * host.PixelScale;
            using SKBitmap one = new(1, 1);
            host.Canvas.Surface!.ReadPixels(one.Info, one.GetPixels(), one.RowBytes, (int)(width / 2f + pixel.X), (int)(height / 2f - pixel.Y));
            return one.GetPixel(0, 0);
        }
    }

    [Theory]
    [InlineData("Settings", "Sound", "Contact support", "English", "Later")]
    [InlineData("Einstellungen", "Benachrichtigungen", "Den Kundendienst kontaktieren", "Português BR", "Nicht jetzt, danke")]
    [InlineData("Настройки", "Уведомления об играх", "Связаться со службой поддержки", "Русский", "Спасибо, не сейчас")]
    public void TextsOfEveryLengthStayInTheirPlaces(string title, string row, string button, string language, string answer)
    {
        using HeadlessHost host = new();
        // One answer goes into a row, both halves of a pair and the main button, so a long text is
        // tried in places of several widths.
        host.Stage.Add(new Scrim(), new DialogCard(title)
        {
            CloseButton = Buttons.Close(),
            Children =
            {
                new SettingsRow("sound-on", row, new Switch { IsOn = true }),
                new SettingsRow("language", answer, Fields.Choice(196, language)),
                Buttons.Refusal(button),
                Buttons.Pair(Buttons.Refusal(answer), Buttons.Wide(answer)),
                Buttons.Main(answer, "play"),
                Buttons.Wide(button, Tone.Sun, "video"),
            },
        });
        host.StepFor(0.3f);
        // The length of the title tells the pictures apart: 8, 13 and 9 here. A further language
        // with a title of equal length would overwrite one of them.
        host.Save(Path.Combine(Pictures, $"texts-{title.Length}.png"));
        Assert.Empty(ScreenFaults.Find(host));
    }

    [Fact]
    public void ConfettiLeavesTheAirAfterFourSeconds()
    {
        using HeadlessHost host = new();
        Confetti confetti = new();
        host.Stage.Add(confetti);
        host.StepFor(2);
        // Proves that something was falling, without which the empty air two seconds later would
        // mean nothing.
        Assert.Contains(confetti.FindAll<Particles>(), static falling => falling.Count > 0);
        host.StepFor(2);
        Assert.DoesNotContain(confetti.FindAll<Particles>(), static falling => falling.Count > 0);
    }

    [Fact]
    public void ALockedButtonRefusesAndADisabledOneIsSilent()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        PushButton button = Buttons.Wide("Play");
        button.Clicked += () => told.Add("clicked");
        button.Refused += () => told.Add("refused");
        host.Stage.Add(button);
        Tap();
        button.IsLocked = true;
        Tap();
        // The lock is still on, so this also shows that being disabled goes before being locked:
        // the third tap adds neither word.
        button.IsInteractable = false;
        Tap();
        Assert.Equal(["clicked", "refused"], told);

        void Tap()
        {
            host.Tap(button);
            host.StepFor(0.5f);
            // Checked after each tap, so the face has to come back in the locked and the disabled
            // state as well.
            Assert.Equal(new Vector2(0, 4), button.Front.Position); // the face is up again
        }
    }

    /// <summary>Gradients, lights and edges may move a color a little, a wrong color never lies so near.</summary>
    private static bool Near(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) < 24;
}
