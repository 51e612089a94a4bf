using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Norvale.Benchmarks;

/// <summary>What this thread has worked so far. On a busy machine the clock on the wall counts the others' work too.</summary>
public static partial class ProcessorTime
{
    private const int OfThread = 3;

    /// <summary>Where the system does not tell, it is the time that has passed.</summary>
    public static double Milliseconds => OperatingSystem.IsLinux() && GetTime(OfThread, out Time time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Time time);

    private struct Time
    {
        public long Seconds;
        public long Nanoseconds;
    }
}
