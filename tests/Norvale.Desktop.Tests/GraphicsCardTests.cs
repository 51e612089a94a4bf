/*
 * Draws one screen twice, through OpenGL and in the processor's memory, and compares the two
 * pictures. OpenCard sets up SDL and a context first, since the surface on the card needs both.
 * The card's picture is then copied back to memory so that its pixels can be read.
 */
using Kiln;
using Norvale.Tests;
using SDL;
using SkiaSharp;

namespace Norvale.Desktop.Tests;

public sealed unsafe class GraphicsCardTests
{
    [Fact]
    public void TheCardDrawsTheSamePictureAsTheProcessor()
    {
        using GRContext card = OpenCard();
        using HeadlessHost host = new();
        using SKSurface surface = SKSurface.Create(card, true, new SKImageInfo(720, 1280));
        host.Stage.Add(new PieceScreen());
        host.StepFor(0.5f);
        host.Stage.Redraw();
        host.Draw(surface.Canvas);
        card.Flush();

        using SKImage drawn = surface.Snapshot(), copied = drawn.ToRasterImage(true);
        using SKImage expected = host.Canvas.Surface!.Snapshot();
        using SKBitmap byCard = SKBitmap.FromImage(copied), byProcessor = SKBitmap.FromImage(expected);
        // Distance adds up the differences of three channels, so 30 in each makes 90 and still
        // passes. Up to 50 of the 921,600 pixels may differ more.
        int different = byCard.Pixels.Zip(byProcessor.Pixels).Count(static pair => Distance(pair.First, pair.Second) > 90);
        Assert.InRange(different, 0, 50); // rounding of edges
    }

    /// <summary>OpenGL without a screen; where there is no card, the processor plays it.</summary>
    private static GRContext OpenCard()
    {
        // The hint has to come before SDL_Init, which chooses the video driver.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen");
        Assert.True(SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO), SDL3.SDL_GetError());
        // The tiny window just carries the context; the picture goes to a surface of its own.
        SDL_Window* window = SDL3.SDL_CreateWindow("", 16, 16, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        Assert.True(window is not null && SDL3.SDL_GL_CreateContext(window) is not null, SDL3.SDL_GetError());
        using GRGlInterface calls = GRGlInterface.Create(static name => SDL3.SDL_GL_GetProcAddress(name));
        return GRContext.CreateGl(calls);
    }

    private static int Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
}
