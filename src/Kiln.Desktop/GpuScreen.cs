/*
 * Opens a window with an OpenGL context and lets Skia draw straight into that window's own
 * framebuffer. TryOpen makes the window and TryCreate the two contexts on top of it; where a step
 * reports failure, what was made before is destroyed and the caller gets null with a reason. From
 * then on a frame is Begin, drawing on the canvas it returns, and Present. The surface lives on
 * between frames and is replaced when the pixel size changes.
 */
using System.Numerics;
using SDL;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>Draws by the graphics card, through OpenGL.</summary>
internal sealed unsafe class GpuScreen : Screen
{
    private const uint Rgba8 = 0x8058, RendererName = 0x1F01;

    /// <summary>OpenGL played by the processor. Drawing there directly is as fast and wakes fewer threads.</summary>
    private static readonly string[] Imitations = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer", "GDI Generic"];

    /// <summary>
    /// Belongs to this object once the constructor has run; until then TryCreate destroys it on
    /// failure.
    /// </summary>
    private readonly SDL_GLContextState* _gl;
    private readonly GRContext _context;
    private SKSurface? _surface;
    private GRBackendRenderTarget? _target;

    private GpuScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext context, string renderer) : base(window)
    {
        _gl = gl;
        _context = context;
        Name = renderer;
    }

    public override string Name { get; }

    /// <summary>Null with the reason when there is no card that can draw.</summary>
    public static GpuScreen? TryOpen(string title, Vector2 size, bool acceptsImitation, out string problem)
    {
        // Has to come before the window is created, because SDL applies it to windows made
        // afterwards. It is a request: Begin asks what was really given.
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_Window* window = Create(title, size, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null)
        {
            problem = SDL3.SDL_GetError() ?? "no OpenGL";
            return null;
        }
        GpuScreen? screen = TryCreate(window, acceptsImitation, out problem);
        if (screen is null)
        {
            SDL3.SDL_DestroyWindow(window);
        }
        return screen;
    }

    /// <summary>
    /// On null the OpenGL context is already gone, but the window is still there for TryOpen to
    /// destroy.
    /// </summary>
    private static GpuScreen? TryCreate(SDL_Window* window, bool acceptsImitation, out string problem)
    {
        SDL_GLContextState* gl = SDL3.SDL_GL_CreateContext(window);
        if (gl is null)
        {
            problem = SDL3.SDL_GetError() ?? "no OpenGL";
            return null;
        }
        string renderer = ReadRenderer();
        GRContext? context = null;
        if (!acceptsImitation && Imitations.Any(imitation => renderer.Contains(imitation, StringComparison.OrdinalIgnoreCase)))
        {
            problem = $"{renderer} is no graphics card";
        }
        else
        {
            using GRGlInterface? calls = GRGlInterface.Create(static name => SDL3.SDL_GL_GetProcAddress(name));
            context = calls is null ? null : GRContext.CreateGl(calls);
            problem = context is null ? $"{renderer} is too old" : "";
        }
        if (context is null)
        {
            SDL3.SDL_GL_DestroyContext(gl);
            return null;
        }
        // Waits for the screen, so that no picture tears. Some drivers refuse; the frame loop keeps its own time then.
        SDL3.SDL_GL_SetSwapInterval(1);
        return new GpuScreen(window, gl, context, renderer);
    }

    public override SKCanvas Begin(Vector2 pixels)
    {
        (int width, int height) = ((int)pixels.X, (int)pixels.Y);
        // The target is assigned before the surface, so where there is a surface there is a target
        // too.
        if (_surface is null || _target!.Width != width || _target.Height != height)
        {
            _surface?.Dispose();
            _target?.Dispose();
            int samples = 0, stencil = 0;
            SDL3.SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, &samples);
            SDL3.SDL_GL_GetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, &stencil);
            // Framebuffer 0 is the window's own. Skia only wraps it, so samples and stencil bits
            // must be those the driver reports. OpenGL counts rows from the bottom; with another
            // origin the picture would stand on its head.
            _target = new GRBackendRenderTarget(width, height, samples, stencil, new GRGlFramebufferInfo(0, Rgba8));
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new DesktopException($"{Name} cannot draw a picture of {width} x {height} pixels.");
        }
        return _surface.Canvas;
    }

    public override void Present()
    {
        // Skia gathers drawing commands. Without handing them over before the swap, the window
        // could show a picture that lacks them.
        _context.Flush();
        Sdl.Check(SDL3.SDL_GL_SwapWindow(Window), nameof(SDL3.SDL_GL_SwapWindow));
    }

    /// <summary>
    /// Abandoning comes first, so that the disposals after it make no OpenGL calls. The window goes
    /// last, as the context was made for it.
    /// </summary>
    public override void Dispose()
    {
        _context.AbandonContext(); // the card may have lost it; the driver frees everything with the context
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        SDL3.SDL_GL_DestroyContext(_gl);
        base.Dispose();
    }

    private static string ReadRenderer()
    {
        // Needs a current context, which SDL_GL_CreateContext has just provided. A missing
        // function or a null answer both give an empty name.
        var read = (delegate* unmanaged<uint, byte*>)SDL3.SDL_GL_GetProcAddress("glGetString");
        return read is null ? "" : SDL3.PtrToStringUTF8(read(RendererName)) ?? "";
    }
}
