using System.Runtime.InteropServices;

namespace Kiln.Desktop;

/// <summary>Gives back what the program does not need, which nobody else does while it runs.</summary>
public static partial class Memory
{
    private const int TrimThreshold = -1, MmapThreshold = -3, ArenaMax = -8;

    /// <summary>
    /// Bytes: more than a layer as large as a usual window, which a fade needs in each frame. To ask the system for it every
    /// time may take longer than the drawing.
    /// </summary>
    private const int Layer = 4 << 20;

    /// <summary>Bytes that have come since the last time. For fewer, tidying up is not worth its time.</summary>
    private const long MuchLitter = 8 << 20;

    private static long _tidySize;

    /// <summary>
    /// Lets the system have most of the memory of pictures back as soon as they are gone: left alone, the C library of Linux
    /// keeps it. To be called before there are other threads.
    /// </summary>
    public static void GiveBackPictures() => AskLibrary(static () =>
    {
        SetOption(TrimThreshold, Layer);
        SetOption(MmapThreshold, Layer);
        SetOption(ArenaMax, 2);
    });

    /// <summary>Loading, and each level, leave more behind than the game needs. Another thread should do it: it takes a few frames.</summary>
    public static void TidyUp()
    {
        if (Environment.WorkingSet - _tidySize < MuchLitter)
        {
            return;
        }
        Art.TidyUp();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        GC.WaitForPendingFinalizers(); // they let go of much that the C library has given out
        AskLibrary(static () => Trim(0));
        _tidySize = Environment.WorkingSet;
    }

    private static void AskLibrary(Action request)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        try
        {
            request();
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, without these habits.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);
}
