/*
 * Drives the chapter background's provider and view on a bare 72 by 128 stage, without starting
 * the game. The constructor puts both on the stage and steps frames until the texture handler, the
 * file loader and the provider are set up; a test then calls the view's own setup if it needs one.
 * Web requests are answered in memory with a red PNG. xUnit builds a new instance for each case,
 * so no provider, view or host is shared.
 */
using System.Net;
using Kiln;
using Norvale.Screens;
using QuenMark.Utils.WebFileLoader;
using SkiaSharp;

namespace Norvale.Tests;

public sealed class ChapterBackgroundTests : IDisposable
{
    private const string Hosted = "https://pictures.example/japan.png";

    private readonly HeadlessHost _host = new(72, 128);
    private readonly ChaptersDataProvider _provider = new();
    private readonly GlobalChapterBackgroundView _view = new();

    public ChapterBackgroundTests()
    {
        _host.Web.Answer = _ => new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(RedPicture()) };
        _host.Stage.Add(_provider, _view);
        _host.StepUntil(Task.WhenAll(new TextureHandler().Setup(), new WebFileLoader().Setup(), _provider.Setup()));
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BeginsBlurredWithTheFirstPicture()
    {
        _host.StepUntil(_view.Setup());
        Assert.True(_provider.ActualBackgroundLoaded);
        Node blurred = _view.FindAll<ChapterBackgroundImageView>()[0].BluredBackground;
        Assert.Equal(1, blurred.Alpha);
        _view.PlayBlurAnimation(0, 1);
        _host.StepFor(0.2f);
        // The way back begins 0.2 seconds into the way out. Alpha must still end at 1, so the
        // interrupted animation may not go on pulling towards 0.
        _view.PlayBlurAnimation(1, 1);
        _host.StepFor(2);
        Assert.Equal(1, blurred.Alpha);
    }

    [Theory]
    [InlineData("$norway-1", "$egypt-1", false)]
    [InlineData("$nowhere", "$egypt-1", true)]
    [InlineData("$../GameData/TextureHandlerSettings", "$nowhere", true)]
    public void APictureThatIsMissingIsReplaced(string current, string last, bool isFallback)
    {
        (_provider.CurrentBackgroundSource, _provider.LastSuccessfullyLoadedBackgroundSource) = (current, last);
        // In the last row neither name leads to a picture, and still one from the build must come
        // back.
        Assert.NotNull(_provider.GetCurrentChapterBackground(out bool wasFallback, out bool isInBuild));
        Assert.Equal((isFallback, true), (wasFallback, isInBuild));
    }

    [Fact]
    public void ADownloadedPictureFadesInOverTheOldOne()
    {
        _host.StepUntil(_view.Setup());
        _provider.CurrentBackgroundSource = Hosted;
        TaskCompletionSource<Art?> came = new();
        _provider.GetCurrentChapterBackgroundFromCallback(info => came.SetResult(info.Texture));
        // Without this wait the picture would not be there yet, and the view could not report that
        // it needed no fallback.
        _host.StepUntil(came.Task);

        Tween fade = _view.LoadAndSetupCurrentChapterTexture(out bool isFallback, withAnimation: true, 1)!;
        Assert.False(isFallback);
        // Old and new lie on top of each other while the fade runs; the old one goes after the
        // order is reset and a frame has passed.
        Assert.Equal(2, _view.FindAll<ChapterBackgroundImageView>().Count);
        _host.StepUntil(fade.Done);
        _view.SetCanvasOrderToDefaultState();
        _host.Step();
        Assert.Single(_view.FindAll<ChapterBackgroundImageView>());
        using SKBitmap screen = new(72, 128);
        _host.Stage.Redraw();
        _host.Draw(new SKCanvas(screen));
        // The bottom left corner shows that the picture fills the stage to its edge.
        Assert.Equal(SKColors.Red, screen.GetPixel(0, 127));
    }

    private static byte[] RedPicture()
    {
        using SKBitmap picture = new(4, 4);
        picture.Erase(SKColors.Red);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
