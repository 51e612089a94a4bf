using System.Runtime.InteropServices;

namespace Kiln.Desktop;

/// <summary>Where the pixels of all pictures lie, out of reach of the garbage collector.</summary>
public static partial class NativeHeap
{
    private const int MmapThreshold = -3, ArenaMax = -8;
    private const int SmallestPicture = 64 * 1024;

    /// <summary>
    /// Lets the system have the memory of a picture back as soon as that is gone. Left alone, the C library of Linux keeps
    /// most of it: a hundred levels then fill 390 MB instead of 300. To be called before there are other threads.
    /// </summary>
    public static void GiveBackPictures()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        try
        {
            SetOption(MmapThreshold, SmallestPicture);
            SetOption(ArenaMax, 2);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, without this habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
