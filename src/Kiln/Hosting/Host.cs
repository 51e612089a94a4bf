using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Runs the frames of one game. Whoever owns the window gives it time, input and a canvas.
/// One host lives on one thread; everything it runs finds it as <see cref="Current"/>.
/// </summary>
public class Host : IDisposable
{
    /// <summary>The canvas of a 9:16 window; other shapes get more in the longer direction.</summary>
    public const float CanvasWidth = 720, CanvasHeight = 1280;

    /// <summary>No screen is larger. Pictures for such a window would fill the memory.</summary>
    private const float LongestSide = 16384;

    /// <summary>Seconds after which a window that has changed its size is taken to rest.</summary>
    private const double SettlingTime = 0.2;

    /// <summary>Seconds. Loading that takes longer over one step waits for something that no hurry brings.</summary>
    private const double LongestHurry = 0.25;

    [ThreadStatic] private static Host? _ofThread;
    private static readonly AsyncLocal<Host?> OfTask = new();

    private readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;
    private readonly FrameLoop _loop = new();
    private bool _isDisposed;
    private double _settlesAt, _hurriesUntil;

    /// <summary>What the window said last. Coming back is told a frame later, and the player may have left again by then.</summary>
    private bool _isAway, _isFocused = true;

    public Host(Vector2 pixels)
    {
        if (_ofThread is not null)
        {
            throw new InvalidOperationException("This thread runs a host already. Dispose it first.");
        }
        _ofThread = this;
        OfTask.Value = this;
        SynchronizationContext.SetSynchronizationContext(_loop);
        Stage = new Stage(this);
        Scenes = new Scenes(Stage);
        Pointer = new Pointer(Stage);
        Log = new Log();
        Failed = failure => Log.Write(failure);
        Background = new Background(this);
        Mixer = new Mixer(failure => Failed(failure));
        Resize(pixels);
    }

    /// <summary>The host of this thread, or the one whose frame started this task.</summary>
    public static Host Current => _ofThread ?? OfTask.Value ?? throw new InvalidOperationException("No host runs here.");

    public Clock Clock { get; } = new();
    public Stage Stage { get; }
    public Scenes Scenes { get; }
    public Pointer Pointer { get; }
    public Keyboard Keyboard { get; } = new();
    public Mixer Mixer { get; }

    public Log Log
    {
        get;
        init
        {
            field = value;
            value.Clock = Clock;
        }
    }

    public WebClient Web { get; } = new();

    /// <summary>For work with files that a frame should not wait for.</summary>
    public Background Background { get; }

    public Device Device { get; init; } = new();
    public Preferences Preferences { get; init; } = new();

    /// <summary>What ships with the program.</summary>
    public PackagedFiles Packaged { get; init; } = new(Path.Combine(AppContext.BaseDirectory, "assets"));

    /// <summary>For the game's own files. They outlive the program.</summary>
    public virtual string PersistentFolder { get; init; } = "";

    /// <summary>The game's dice. Replace it by a seeded one to make them repeat.</summary>
    public Random Random { get; set; } = new();

    /// <summary>Raised for every failure of a callback, a routine or a task that is not awaited. To call it never fails.</summary>
    public Action<Exception> Failed
    {
        get;
        set => field = failure => Report(failure, value);
    }

    /// <summary>
    /// The window was minimised (true): no frame comes until it is back. Listeners may save, and it is written at once.
    /// A machine that slept is told as both, when it is awake again.
    /// </summary>
    public event Action<bool>? PauseChanged;

    /// <summary>The window got the keyboard (true) or lost it.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The last chance to save. Listeners are called in the order in which they were added.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }

    public bool HasFocus { get; private set; } = true;

    public bool HasQuit { get; private set; }

    /// <summary>Something loads, a step each frame: the next frame need not wait until the screen can show it.</summary>
    public bool IsInHurry => Clock.RealTime < _hurriesUntil;

    public Vector2 Pixels { get; private set; }

    /// <summary>Pixels per canvas unit.</summary>
    public float PixelScale { get; private set; }

    /// <summary>Whether this code may touch nodes.</summary>
    public bool IsOnItsThread => _ofThread == this;

    internal HostValues Values { get; } = new();
    internal TweenRunner Tweens { get; } = new();
    internal WaitList Waits { get; } = new();
    internal LiveList Lives { get; } = new();

    private bool IsSettling => Clock.RealTime < _settlesAt;

    /// <summary>To be called before each step of loading.</summary>
    public void Hurry() => _hurriesUntil = Clock.RealTime + LongestHurry;

    public void Resize(Vector2 pixels)
    {
        if (pixels is not { X: >= 1 and <= LongestSide, Y: >= 1 and <= LongestSide })
        {
            return; // a minimised window reports nothing: keep the last size
        }
        _settlesAt = Pixels == Vector2.Zero ? 0 : Clock.RealTime + SettlingTime;
        Pixels = pixels;
        PixelScale = MathF.Min(pixels.X / CanvasWidth, pixels.Y / CanvasHeight);
        Stage.Size = pixels / PixelScale;
        Stage.ArrangeAgain();
        Stage.Redraw();
    }

    public void RunFrame(float seconds)
    {
        Clock.Advance(seconds);
        Preferences.BeginFrame();
        if (Clock.Missed != TimeSpan.Zero && !IsPaused)
        {
            TellOfSleep();
        }
        Pointer.RunEvents();
        Keyboard.RunEvents();
        _loop.Run();
        Waits.Run(Clock);
        Lives.RunStarts();
        Lives.RunFrames(Clock.FrameTime);
        Tweens.Run(Clock);
        Lives.RunLateFrames(Clock.FrameTime);
        Preferences.EndFrame();
        if (Stage.WantsAnotherFrame && !IsSettling)
        {
            Stage.Redraw();
        }
    }

    /// <summary>Draws when something visible has changed; false says that the last picture still holds.</summary>
    public bool Draw(SKCanvas canvas)
    {
        if (!Stage.IsStale)
        {
            return false;
        }
        KeptImages.BeginPicture();
        Stage.DrawOn(canvas, PixelScale, Pixels, IsSettling);
        return true;
    }

    /// <summary>From any thread: runs in the next frame, in the order of posting.</summary>
    public void Post(Action action) => _loop.Post(static action => ((Action)action!)(), action);

    /// <summary>Leaving is reported at once, coming back in the next frame: only then does the clock know how long it took.</summary>
    public void SetPaused(bool isPaused)
    {
        _isAway = isPaused;
        if (isPaused)
        {
            ChangePause(true);
            Preferences.Save();
        }
        else
        {
            Post(() => ChangePause(_isAway));
        }
    }

    public void SetFocused(bool hasFocus)
    {
        _isFocused = hasFocus;
        if (hasFocus)
        {
            Post(() => ChangeFocus(_isFocused));
        }
        else
        {
            ChangeFocus(false);
        }
    }

    /// <summary>The window ends after this frame.</summary>
    public void Quit()
    {
        if (HasQuit)
        {
            return;
        }
        HasQuit = true;
        Guard.Raise(Quitting);
        Preferences.Save();
    }

    public virtual void Dispose()
    {
        if (_isDisposed)
        {
            return;
        }
        _isDisposed = true;
        // Whatever fails on the way, the last changes are saved and the thread is free for the next host.
        foreach (Action end in (ReadOnlySpan<Action>)[Tweens.KillAll, Stage.DestroyChildren, Values.Dispose, Background.End, Preferences.Save, Web.Dispose])
        {
            Guard.Run(end, static end => end());
        }
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        OfTask.Value = null;
        _ofThread = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>The task that runs now, and all that it starts, belong to this host.</summary>
    internal void TakeTask() => OfTask.Value = this;

    /// <summary>Nodes and tweens know nothing of threads: one that came from elsewhere would damage the lists of all.</summary>
    internal void CheckThread()
    {
        if (!IsOnItsThread)
        {
            throw new InvalidOperationException("Only the thread of the host may touch its nodes and tweens. From others, use Host.Post.");
        }
    }

    private void Report(Exception failure, Action<Exception> listener)
    {
        try
        {
            listener(failure);
        }
        catch (Exception another)
        {
            Log.Write(failure);
            Log.Write(another);
        }
    }

    private void TellOfSleep()
    {
        Clock.IsHeldBack = true; // whoever notes when the player left, notes the evening and not the morning
        ChangePause(true);
        Clock.IsHeldBack = false;
        ChangePause(false);
    }

    private void ChangePause(bool isPaused)
    {
        if (IsPaused != isPaused)
        {
            IsPaused = isPaused;
            Guard.Run(Pointer, static pointer => pointer.LetGo());
            Guard.Raise(PauseChanged, isPaused);
        }
    }

    private void ChangeFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
        {
            return;
        }
        HasFocus = hasFocus;
        if (hasFocus && Clock.Calendar == TimeProvider.System)
        {
            TimeZoneInfo.ClearCachedData(); // the player may have travelled
        }
        Guard.Raise(FocusChanged, hasFocus);
    }
}
