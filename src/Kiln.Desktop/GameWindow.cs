using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>The real window: it gives a host time, input, a canvas and a sound device until the player leaves.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const ulong FrameNanoseconds = 1_000_000_000 / 60;
    private const float MinimumWidth = 270, MinimumHeight = 480;

    /// <summary>How much of the screen's height a new window takes, frame included.</summary>
    private const float ScreenPart = 0.9f;

    private const int IconSize = 128;

    private readonly Host _host;
    private readonly Art? _icon;
    private readonly SDL_Window* _window;
    private readonly WindowInput _input;
    private readonly Screen _screen;
    private readonly Speaker? _speaker;
    private readonly PosixSignalRegistration[] _signals;
    private ulong _frameBegan, _nextFrame;
    private bool _isMinimised, _isTyping;
    private volatile bool _wasToldToEnd;

    /// <param name="host">Made with <see cref="CreateDevice"/>, on this thread.</param>
    public GameWindow(Host host, WindowOptions options)
    {
        _host = host;
        _icon = options.Icon;
        _input = new WindowInput(host);
        _window = Open(options, out _screen);
        SDL3.SDL_SetWindowMinimumSize(_window, (int)MinimumWidth, (int)MinimumHeight);
        string problem = "";
        _speaker = options.IsSilent ? null : Speaker.TryOpen(host.Mixer, out problem);
        host.Log.Write($"[Window]: drawn by {_screen.Name}");
        host.Device.GraphicsCard = _screen.Name;
        if (problem.Length > 0)
        {
            host.Log.Write($"[Window]: the game stays silent: {problem}", LogKind.Warning);
        }
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(ListenTo)];
        TakeSize();
    }

    /// <summary>Starts the native library. The host that the window will show needs its device.</summary>
    public static Device CreateDevice()
    {
        if (OperatingSystem.IsLinux())
        {
            // With GLX, creating the drawing context crashes the process.
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_FORCE_EGL, "1");
        }
        Device game = new();
        SDL3.SDL_SetAppMetadata(game.ProductName, game.AppVersion, game.AppId); // for docks and volume controls
        if (!SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new DesktopException($"There is no screen to open a window on ({SDL3.SDL_GetError()}).");
        }
        return new DesktopDevice();
    }

    /// <summary>Shows a message when there is no window, even to players who started the game without a terminal.</summary>
    public static void ShowMessage(string title, string text)
    {
        Console.Error.WriteLine(text);
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>Runs frames until the game has quit.</summary>
    public void Run()
    {
        _frameBegan = _nextFrame = SDL3.SDL_GetTicksNS();
        RunFrame();
        ShowIcon(); // the first picture is more urgent
        for (TakeEvents(); !_host.HasQuit; TakeEvents())
        {
            if (_isMinimised)
            {
                SDL3.SDL_WaitEventTimeout(null, 1000);
                continue;
            }
            RunFrame();
            WaitForNextFrame();
        }
    }

    public void Dispose()
    {
        Array.ForEach(_signals, static signal => signal.Dispose());
        _speaker?.Dispose();
        _screen.Dispose();
        SDL3.SDL_DestroyWindow(_window);
        SDL3.SDL_Quit();
    }

    /// <summary>Being told to end is a way to quit: the game saves first.</summary>
    private PosixSignalRegistration ListenTo(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        _wasToldToEnd = true;
    });

    private SDL_Window* Open(WindowOptions options, out Screen screen)
    {
        Vector2 size = options.Size ?? FindSize();
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        string problem = "";
        if (options.Drawing != Drawing.Processor)
        {
            SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            SDL_Window* drawn = SDL3.SDL_CreateWindow(options.Title, (int)size.X, (int)size.Y, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (drawn is null)
            {
                problem = SDL3.SDL_GetError() ?? "";
            }
            else if (GpuScreen.TryCreate(drawn, options.Drawing == Drawing.OpenGl, out problem) is { } gpu)
            {
                screen = gpu;
                return drawn;
            }
            else
            {
                SDL3.SDL_DestroyWindow(drawn);
            }
            _host.Log.Write($"[Window]: no drawing by a graphics card: {problem}");
        }
        SDL_Window* window = SDL3.SDL_CreateWindow(options.Title, (int)size.X, (int)size.Y, flags);
        if (window is null)
        {
            throw Sdl.Failure(nameof(SDL3.SDL_CreateWindow));
        }
        screen = new CpuScreen(window);
        return window;
    }

    /// <summary>As large as the canvas, or as the screen allows.</summary>
    private static Vector2 FindSize()
    {
        SDL_DisplayID display = SDL3.SDL_GetPrimaryDisplay();
        float height = Host.CanvasHeight * MathF.Max(1, SDL3.SDL_GetDisplayContentScale(display));
        SDL_Rect free;
        if (SDL3.SDL_GetDisplayUsableBounds(display, &free))
        {
            height = Math.Clamp(free.h * ScreenPart, MinimumHeight, height);
        }
        return new Vector2(MathF.Round(height * Host.CanvasWidth / Host.CanvasHeight), height);
    }

    private void ShowIcon()
    {
        if (_icon is null)
        {
            return;
        }
        SKImageInfo info = new(IconSize, IconSize, SKColorType.Bgra8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info);
        _icon.Draw(surface.Canvas, new Vector2(IconSize));
        using SKImage picture = surface.Snapshot();
        byte[] pixels = new byte[info.BytesSize];
        fixed (byte* start = pixels)
        {
            picture.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (IntPtr)start);
            SDL_Surface* icon = SDL3.SDL_CreateSurfaceFrom(IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (IntPtr)start, info.RowBytes);
            SDL3.SDL_SetWindowIcon(_window, icon); // keeps a copy; a desktop without icons refuses, and the game needs none
            SDL3.SDL_DestroySurface(icon);
        }
    }

    private void RunFrame()
    {
        ulong now = SDL3.SDL_GetTicksNS();
        float passed = (now - _frameBegan) / 1e9f;
        _frameBegan = now;
        _host.RunFrame(passed);
        if (_speaker is null)
        {
            _host.Mixer.Skip(MathF.Min(passed, Clock.LongestFrame)); // sounds wait while the window is minimised
        }
        SetTyping(_host.Keyboard.Focus is not null);
        if (_host.Stage.IsStale)
        {
            _host.Draw(_screen.Begin(_host.Pixels));
            _screen.Present();
        }
    }

    /// <summary>Every sleep ends a little late. The next one makes up for it, or the screen would show a picture twice now and then.</summary>
    private void WaitForNextFrame()
    {
        ulong now = SDL3.SDL_GetTicksNS();
        _nextFrame = Math.Max(now, _nextFrame + FrameNanoseconds);
        SDL3.SDL_DelayNS(_nextFrame - now);
    }

    private void TakeEvents()
    {
        if (_wasToldToEnd)
        {
            _host.Quit();
        }
        SDL_Event e;
        while (SDL3.SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    _host.Quit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED
                    or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
                    or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                    TakeSize();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                    _host.Stage.Redraw();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                    SetMinimised(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                    SetMinimised(false);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    _host.SetFocused(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    _host.SetFocused(false);
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when WindowInput.IsForFullScreen(e.key):
                    if (!e.key.repeat)
                    {
                        SDL3.SDL_SetWindowFullscreen(_window, (SDL3.SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                    }
                    break;
                default:
                    _input.Handle(e);
                    break;
            }
        }
    }

    private void TakeSize()
    {
        int width, height;
        SDL3.SDL_GetWindowSizeInPixels(_window, &width, &height);
        float density = _input.PixelDensity = SDL3.SDL_GetWindowPixelDensity(_window);
        _host.Resize(new Vector2(width, height));
        _host.Device.ScreenPixels = _host.Pixels;
        SDL_Rect safe;
        if (SDL3.SDL_GetWindowSafeArea(_window, &safe))
        {
            (float left, float top) = (safe.x * density, safe.y * density);
            _host.Device.SafeInsets = new Insets(left, width - left - safe.w * density, top, height - top - safe.h * density);
        }
    }

    private void SetMinimised(bool isMinimised)
    {
        if (_isMinimised == isMinimised)
        {
            return;
        }
        _isMinimised = isMinimised;
        _speaker?.IsHeard = !isMinimised;
        _host.SetPaused(isMinimised);
    }

    /// <summary>Only while a text field listens: an input method would swallow keys otherwise.</summary>
    private void SetTyping(bool isTyping)
    {
        if (_isTyping == isTyping)
        {
            return;
        }
        _isTyping = isTyping;
        if (isTyping)
        {
            SDL3.SDL_StartTextInput(_window);
        }
        else
        {
            SDL3.SDL_StopTextInput(_window);
        }
    }
}
