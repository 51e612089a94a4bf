/*
 * Measures actions by wall clock and by the bytes that the calling thread allocates, and prints a
 * line for each result. Compare sets two per-frame actions side by side in batches of ten frames;
 * Time warms one action up and then averages it over many calls.
 */
using System.Diagnostics;

namespace Norvale.Benchmarks;

public static class Stopwatches
{
    public static double Milliseconds(Action act)
    {
        long start = Stopwatch.GetTimestamp();
        act();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Both sides in turns, so that a busy machine hurts both; medians of batches.</summary>
    public static void Compare(string name, Action<int> bare, Action<int> kiln)
    {
        List<double> bareTimes = [], kilnTimes = [];
        long bytes = 0;
        for (int batch = 0, frame = 0; batch < 40; batch++, frame += 10)
        {
            // Both sides get the same frame numbers: batch 3 passes 30 to 39 to each.
            double bareTime = Milliseconds(() => Repeat(bare, frame));
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            Repeat(kiln, frame);
            double kilnTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The first ten batches only warm up. The other 30, of ten frames each, make the 300
            // frames by which the bytes are divided below.
            if (batch >= 10)
            {
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                bareTimes.Add(bareTime / 10);
                kilnTimes.Add(kilnTime / 10);
            }
        }
        (double a, double b) = (Median(bareTimes), Median(kilnTimes));
        Console.WriteLine($"  {name,-46} bare {a:0.00} ms, Kiln {b:0.00} ms, {b / a:0.00} times, {bytes / 300} B a frame");
    }

    public static void Time(string name, Action act, int times = 2000)
    {
        // The compiler needs a moment to see what is worth optimising.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 0.5;)
        {
            // Runs for half a second on top of the counted calls, so the action must bear being
            // repeated any number of times.
            act();
        }
        long before = GC.GetAllocatedBytesForCurrentThread();
        double time = Milliseconds(() =>
        {
            for (int i = 0; i < times; i++)
            {
                act();
            }
        });
        // Milliseconds become microseconds a call: 12 ms over 2,000 calls is 6.0 us. The bytes are
        // divided as whole numbers, so less than one a call shows as 0.
        Console.WriteLine($"  {name,-46} {time * 1000 / times:0.0} us, {(GC.GetAllocatedBytesForCurrentThread() - before) / times} B");
    }

    private static void Repeat(Action<int> act, int frame)
    {
        for (int i = 0; i < 10; i++)
        {
            act(frame + i);
        }
    }

    private static double Median(List<double> times)
    {
        // Sorts the caller's list in place, and needs at least one time in it.
        times.Sort();
        return times[times.Count / 2];
    }
}
