using System.Numerics;
using SDL;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>A native window, and who draws its picture: each way of drawing needs a window of its own kind.</summary>
internal abstract unsafe class Screen : IDisposable
{
    /// <summary>Linux shows each graphics card as one of these.</summary>
    private static readonly string[] Cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    private protected Screen(SDL_Window* window) => Window = window;

    public SDL_Window* Window { get; }

    /// <summary>For the log.</summary>
    public abstract string Name { get; }

    /// <param name="size">In the desktop's own units.</param>
    /// <param name="problem">Why no graphics card draws it, unless none was wanted.</param>
    public static Screen Open(string title, Vector2 size, Renderer renderer, out string problem)
    {
        problem = "";
        GpuScreen? card = null;
        if (renderer == Renderer.Automatic && OperatingSystem.IsLinux() && !Cards.Any(Path.Exists))
        {
            problem = "this machine has none"; // to ask OpenGL would take a fifth of a second and 40 MB
        }
        else if (renderer != Renderer.Processor)
        {
            card = GpuScreen.TryOpen(title, size, acceptsImitation: renderer == Renderer.OpenGl, out problem);
        }
        return card ?? (Screen)new CpuScreen(title, size);
    }

    /// <summary>A canvas of the window's present size, valid until the next call.</summary>
    public abstract SKCanvas Begin(Vector2 pixels);

    public abstract void Present();

    public virtual void Dispose() => SDL3.SDL_DestroyWindow(Window);

    /// <summary>Null, with the reason in SDL's last error, where the desktop refuses.</summary>
    private protected static SDL_Window* Create(string title, Vector2 size, SDL_WindowFlags kind = 0) => SDL3.SDL_CreateWindow(
        title, (int)size.X, (int)size.Y, kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
}
