/*
 * Shows a window whose picture Skia draws straight into the pixel memory that SDL keeps for it.
 * For each picture, Begin fetches that memory and returns a canvas over it, and Present flushes
 * the drawing and has SDL copy it to the screen. Present therefore needs a Begin before it.
 */
using System.Numerics;
using SDL;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>Draws by the processor into the memory of the window. Works everywhere.</summary>
internal sealed unsafe class CpuScreen : Screen
{
    private SKSurface? _surface;
    private (IntPtr Pixels, int Width, int Height) _target;

    public CpuScreen(string title, Vector2 size) : base(Create(title, size))
    {
        // The base constructor has already run with whatever Create returned, so a failure can
        // only be reported here.
        if (Window is null)
        {
            throw Sdl.Failure(nameof(SDL3.SDL_CreateWindow));
        }
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11")
        {
            // Else the finished picture takes a detour through OpenGL, which costs more than drawing it where no card helps.
            SDL3.SDL_SetHint(SDL3.SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        }
    }

    public override string Name => "the processor";

    public override SKCanvas Begin(Vector2 pixels)
    {
        // Asked for anew at every picture, because SDL replaces the surface when the window
        // changes its size.
        SDL_Surface* surface = SDL3.SDL_GetWindowSurface(Window);
        if (surface is null)
        {
            throw Sdl.Failure(nameof(SDL3.SDL_GetWindowSurface));
        }
        // The Skia surface points into SDL's memory without owning it, so it is kept only while
        // address and size stay the same.
        if (_surface is null || _target != (surface->pixels, surface->w, surface->h))
        {
            _surface?.Dispose();
            _target = (surface->pixels, surface->w, surface->h);
            SKImageInfo info = new(surface->w, surface->h, ColorType(surface->format), SKAlphaType.Opaque);
            _surface = SKSurface.Create(info, surface->pixels, surface->pitch)
                ?? throw new DesktopException($"The screen's pixel format {surface->format} cannot be drawn into.");
        }
        return _surface.Canvas;
    }

    public override void Present()
    {
        _surface!.Flush();
        Sdl.Check(SDL3.SDL_UpdateWindowSurface(Window), nameof(SDL3.SDL_UpdateWindowSurface));
    }

    public override void Dispose()
    {
        // Goes before the base class, as it still points into the window's memory.
        _surface?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// SDL names packed formats from the highest bits down, Skia by the order of bytes: on a
    /// little-endian machine XBGR lies in memory as R, G, B, X.
    /// </summary>
    private static SKColorType ColorType(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => SKColorType.Bgra8888,
    };
}
