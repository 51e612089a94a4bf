using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>The real window: it gives a host time, input, a canvas and a sound device until the player leaves.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const ulong FrameNanoseconds = 1_000_000_000 / 60;

    /// <summary>Between the frames of loading. Other threads get a turn.</summary>
    private const ulong ShortBreak = 200_000;

    /// <summary>Nothing has moved for so long that nobody sees a frame come late.</summary>
    private const ulong Rest = 500_000_000;

    private const float MinimumWidth = 270, MinimumHeight = 480;

    /// <summary>How much of the screen's height a new window takes, frame included.</summary>
    private const float ScreenPart = 0.9f;

    private const int IconSize = 128;

    /// <summary>In seconds, and more than a sound server needs.</summary>
    private const float SoundServerStart = 2;

    private readonly Host _host;
    private readonly WindowOptions _options;
    private readonly WindowInput _input;
    private readonly PosixSignalRegistration[] _signals;
    private Screen _screen;
    private Speaker? _speaker;
    private ulong _frameBegan, _nextFrame, _nextPicture;
    private bool _isMinimised, _isTyping, _staysAwake, _isTidy;
    private volatile bool _wasToldToEnd;

    /// <param name="host">Made with <see cref="CreateDevice"/>, on this thread.</param>
    public GameWindow(Host host, WindowOptions options)
    {
        (_host, _options) = (host, options);
        _input = new WindowInput(host);
        _screen = Open(options.Size ?? FindSize(), options.Renderer);
        OpenSpeaker();
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(ListenTo)];
    }

    /// <summary>Starts the native library. The host that the window will show needs its device.</summary>
    /// <param name="productName">For the title bar, docks and volume controls.</param>
    /// <param name="appId">By which the system knows the program, like <c>com.maker.game</c>.</param>
    public static Device CreateDevice(string productName, string appId)
    {
        if (OperatingSystem.IsLinux())
        {
            // With GLX, creating the drawing context crashes the process.
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_FORCE_EGL, "1");
        }
        SDL3.SDL_SetAppMetadata(productName, null, appId);
        if (!SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new DesktopException($"There is no screen to open a window on ({SDL3.SDL_GetError()}).");
        }
        return new DesktopDevice { ProductName = productName, AppId = appId };
    }

    /// <summary>Shows a message when there is no window, to players who started the game without a terminal.</summary>
    public static void ShowMessage(string title, string text) =>
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>Runs frames until the game has quit. Whatever else ends them, the game can save.</summary>
    public void Run()
    {
        try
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
        finally
        {
            _host.Quit();
        }
    }

    public void Dispose()
    {
        Array.ForEach(_signals, static signal => signal.Dispose());
        _screen.Dispose();
        // Takes a moment, in which nobody should look at a dead window.
        if (_speaker?.TryClose() == false)
        {
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            return;
        }
        SDL3.SDL_Quit();
    }

    /// <summary>Being told to end is a way to quit: the game saves first.</summary>
    private PosixSignalRegistration ListenTo(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        _wasToldToEnd = true;
    });

    private Screen Open(Vector2 size, Renderer renderer)
    {
        Screen screen = Screen.Open(_host.Device.ProductName, size, renderer, out string problem);
        string reason = problem.Length > 0 ? $", not by a graphics card: {problem}" : "";
        _host.Log.Write($"[Window]: drawn by {screen.Name}{reason}");
        _host.Device.GraphicsCard = screen.Name;
        SDL3.SDL_SetWindowMinimumSize(screen.Window, (int)MinimumWidth, (int)MinimumHeight);
        TakeSize(screen);
        return screen;
    }

    /// <summary>A driver that starts anew, or a card that is gone, takes everything along that was drawn with it.</summary>
    private void GoOnWithoutCard(DesktopException failure)
    {
        _host.Log.Write(failure);
        int width, height, x, y;
        SDL3.SDL_GetWindowSize(_screen.Window, &width, &height);
        SDL3.SDL_GetWindowPosition(_screen.Window, &x, &y);
        Screen lost = _screen;
        _screen = Open(new Vector2(width, height), Renderer.Processor);
        SDL3.SDL_SetWindowPosition(_screen.Window, x, y);
        lost.Dispose();
        _isTyping = false;
        ShowIcon();
        _host.Stage.Redraw();
    }

    /// <summary>Also when the player plugs in the first one during the game.</summary>
    private void OpenSpeaker()
    {
        if (_options.IsSilent || _speaker is not null)
        {
            return;
        }
        _speaker = Speaker.TryOpen(_host.Mixer, out string problem);
        if (_speaker is null)
        {
            _host.Log.Write($"[Window]: the game stays silent: {problem}", LogKind.Warning);
        }
    }

    /// <summary>When the sound server has started anew, the library does not notice that it is back.</summary>
    private void ReplaceSpeaker()
    {
        if (!Speaker.HasDevice() && _speaker?.TryClose() == true)
        {
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            (_speaker, _host.Mixer.IsHeard) = (null, !_isMinimised);
            OpenSpeaker();
        }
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
        if (_options.Icon is not { } art)
        {
            return;
        }
        SKImageInfo info = new(IconSize, IconSize, SKColorType.Bgra8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info);
        art.Draw(surface.Canvas, new Vector2(IconSize));
        using SKImage picture = surface.Snapshot();
        byte[] pixels = new byte[info.BytesSize];
        fixed (byte* start = pixels)
        {
            picture.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (IntPtr)start);
            SDL_Surface* icon = SDL3.SDL_CreateSurfaceFrom(IconSize, IconSize, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (IntPtr)start, info.RowBytes);
            SDL3.SDL_SetWindowIcon(_screen.Window, icon); // keeps a copy; a desktop without icons refuses, and the game needs none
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
        if (_host.Stage.IsStale && (!_host.IsInHurry || now >= _nextPicture))
        {
            (_nextPicture, _isTidy) = (now + FrameNanoseconds, false);
            Draw();
        }
        else if (!_isTidy && now > _nextPicture + Rest)
        {
            Task.Run(Memory.TidyUp).Forget();
            _isTidy = true;
        }
    }

    private void Draw()
    {
        try
        {
            _host.Draw(_screen.Begin(_host.Pixels));
            _screen.Present();
        }
        catch (DesktopException failure) when (_screen is GpuScreen)
        {
            GoOnWithoutCard(failure);
        }
    }

    /// <summary>Every sleep ends a little late. The next one makes up for it, or the screen would show a picture twice now and then.</summary>
    private void WaitForNextFrame()
    {
        ulong now = SDL3.SDL_GetTicksNS();
        _nextFrame = _host.IsInHurry ? now + ShortBreak : Math.Max(now, _nextFrame + FrameNanoseconds);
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
                    or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED
                    or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                    TakeSize(_screen);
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
                        SDL3.SDL_SetWindowFullscreen(_screen.Window, (SDL3.SDL_GetWindowFlags(_screen.Window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                    }
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                    OpenSpeaker();
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED when OperatingSystem.IsLinux():
                    _host.Post(() => Tween.DelayedCall(SoundServerStart, ReplaceSpeaker, ignoresTimeScale: true));
                    break;
                default:
                    _input.Handle(e);
                    break;
            }
        }
    }

    private void TakeSize(Screen screen)
    {
        int width, height;
        SDL3.SDL_GetWindowSizeInPixels(screen.Window, &width, &height);
        float density = _input.PixelDensity = SDL3.SDL_GetWindowPixelDensity(screen.Window);
        _host.Resize(new Vector2(width, height));
        Device device = _host.Device;
        device.Dpi = Device.UsualDpi * SDL3.SDL_GetWindowDisplayScale(screen.Window);
        SDL_DisplayMode* mode = SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(screen.Window));
        if (mode is not null)
        {
            device.ScreenPixels = new Vector2(mode->w, mode->h) * mode->pixel_density;
        }
        SDL_Rect safe;
        if (SDL3.SDL_GetWindowSafeArea(screen.Window, &safe))
        {
            (float left, float top) = (safe.x * density, safe.y * density);
            device.SafeInsets = new Insets(left, width - left - safe.w * density, top, height - top - safe.h * density);
        }
    }

    private void SetMinimised(bool isMinimised)
    {
        if (_isMinimised == isMinimised)
        {
            return;
        }
        _isMinimised = isMinimised;
        _host.Mixer.IsHeard = !isMinimised;
        // Nobody looks at the game, so the screen may go dark.
        Device device = _host.Device;
        (_staysAwake, device.StaysAwake) = (device.StaysAwake, !isMinimised && _staysAwake);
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
            SDL3.SDL_StartTextInput(_screen.Window);
        }
        else
        {
            SDL3.SDL_StopTextInput(_screen.Window);
        }
    }
}
