using System.Numerics;
using System.Runtime.ExceptionServices;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// A host without a window: a test steps its frames, moves its finger and looks at its pictures.
/// A failure is thrown by the step or the end in which it came, unless the test listens to <see cref="Host.Failed"/> itself.
/// </summary>
public sealed class HeadlessHost : Host
{
    public const float FrameTime = 1 / 60f;

    private const int PatienceMilliseconds = 20_000;

    private SKSurface _screen;
    private Vector2 _screenSize;
    private string? _folder;
    private bool _ownsFolder;
    private Exception? _failure;
    private int _framesSincePicture;

    public HeadlessHost(int width = 720, int height = 1280) : base(new Vector2(width, height))
    {
        _screen = MakeScreen();
        Calendar = new SteppedCalendar(Clock);
        Clock.Calendar = Calendar;
        Random = new Random(0);
        Failed = failure => _failure ??= failure;
        Log.Output = TextWriter.Null;
    }

    public SteppedCalendar Calendar { get; }

    /// <summary>Made on first use, and gone with the host, unless the test sets its own.</summary>
    public override string PersistentFolder
    {
        get
        {
            if (_folder is null)
            {
                (_folder, _ownsFolder) = (Directory.CreateTempSubdirectory("kiln-").FullName, true);
            }
            return _folder;
        }
        init => _folder = value;
    }

    /// <summary>Holds the frame as it is now.</summary>
    public SKCanvas Canvas
    {
        get
        {
            DrawFrame();
            return _screen.Canvas;
        }
    }

    /// <summary>Drawing takes most of a frame's time. Tests that play long games look at every tenth or so.</summary>
    public int FramesPerPicture { get; set; } = 1;

    /// <summary>How many frames had something to draw.</summary>
    public int DrawnFrames { get; private set; }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            StepOnce(FrameTime);
        }
    }

    public void StepFor(float seconds) => Step((int)MathF.Round(seconds / FrameTime));

    /// <summary>Steps until something has happened; use it instead of guessing a time.</summary>
    public void StepUntil(Func<bool> isSo, float atMostSeconds = 30)
    {
        double end = Clock.RealTime + atMostSeconds;
        for (int patience = PatienceMilliseconds; !isSo();)
        {
            if (Clock.RealTime < end)
            {
                Step();
                continue;
            }
            // All that time took only a moment, and other threads may need longer. The game's clock waits for them.
            if (patience-- == 0)
            {
                throw new TimeoutException($"Still not so after {atMostSeconds} seconds.");
            }
            Thread.CurrentThread.Join(1);
            StepOnce(0);
        }
    }

    /// <summary>The same for a task that other threads work on: the frames leave them time.</summary>
    public void StepUntil(Task task, float atMostSeconds = 30) => StepUntil(() => ((IAsyncResult)task).AsyncWaitHandle.WaitOne(1), atMostSeconds);

    /// <summary>One frame that took longer than usual, or no time at all.</summary>
    public void StepOnce(float seconds)
    {
        RunFrame(seconds);
        Background.Finish(); // a real frame lasts longer than that
        Mixer.Skip(seconds);
        if (++_framesSincePicture >= FramesPerPicture)
        {
            DrawFrame();
        }
        ThrowFailure();
    }

    /// <summary>Puts the finger down. Like all input it is heard in the next frame.</summary>
    public void Press(Vector2 world) => Pointer.Post(PointerEventKind.Down, world);

    public void Drag(Vector2 world) => Pointer.Post(PointerEventKind.Move, world);

    public void Release(Vector2? world = null) => Pointer.Post(PointerEventKind.Up, world ?? Pointer.Position);

    public void Tap(Node node)
    {
        Press(node.WorldCenter);
        Release(node.WorldCenter);
    }

    /// <summary>
    /// Ends this host and gives the next one, with the same preferences, files and device: the player comes back later.
    /// </summary>
    /// <param name="isKilled">Whether it ends without telling the game.</param>
    public HeadlessHost Restart(TimeSpan away = default, bool isKilled = false)
    {
        if (!isKilled)
        {
            Quit();
        }
        (DateTime now, bool ownsFolder, Preferences atDeath) = (Clock.UtcNow, _ownsFolder, new Preferences(Preferences));
        _ownsFolder = false;
        Dispose();
        HeadlessHost next = new((int)Pixels.X, (int)Pixels.Y)
        {
            Preferences = isKilled ? atDeath : new Preferences(Preferences),
            Packaged = Packaged,
            Device = Device,
        };
        (next._folder, next._ownsFolder, next.Calendar.Zone) = (_folder, ownsFolder, Calendar.Zone);
        next.Calendar.SetUtcNow(now + away);
        return next;
    }

    public void Save(string path)
    {
        using SKImage picture = Canvas.Surface!.Snapshot();
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 90);
        using FileStream file = File.Create(path);
        data.SaveTo(file);
    }

    public override void Dispose()
    {
        base.Dispose();
        _screen.Dispose();
        if (_ownsFolder)
        {
            _ownsFolder = false;
            Directory.Delete(_folder!, recursive: true);
        }
        ThrowFailure();
    }

    private SKSurface MakeScreen()
    {
        _screenSize = Pixels;
        return SKSurface.Create(new SKImageInfo((int)Pixels.X, (int)Pixels.Y, SKColorType.Bgra8888, SKAlphaType.Opaque));
    }

    private void DrawFrame()
    {
        _framesSincePicture = 0;
        if (_screenSize != Pixels)
        {
            _screen.Dispose();
            _screen = MakeScreen();
        }
        if (Draw(_screen.Canvas))
        {
            DrawnFrames++;
        }
    }

    private void ThrowFailure()
    {
        if (Interlocked.Exchange(ref _failure, null) is { } failure)
        {
            ExceptionDispatchInfo.Throw(failure);
        }
    }
}
