using System.Diagnostics;
using System.Globalization;
using Kiln;
using Norvale.Scenes;

namespace Norvale.Benchmarks;

/// <summary>From the start of the process to the first screen. Each run is a process of its own, because most of it happens once.</summary>
public sealed class StartMeasurements : Measurement
{
    private const string ChildMark = "NORVALE_MEASURES_START";
    private const int Runs = 5;

    public override string Name => "start";

    public override void Run()
    {
        if (Environment.GetEnvironmentVariable(ChildMark) is not null)
        {
            RunOnce();
            return;
        }
        double[][] runs = [.. Enumerable.Range(0, Runs).Select(_ => RunChild()).OrderBy(static run => run[1])];
        double[] median = runs[Runs / 2];
        Console.WriteLine($"  to the first screen                            {median[0] + median[4]:0} ms");
        Console.WriteLine($"    prescribed waits and fades (the lower limit) {median[2]:0} ms");
        Console.WriteLine($"    the runtime until the first line of ours     {median[0]:0} ms");
        Console.WriteLine($"    our own work, most of it during those waits  {median[1]:0} ms (aim: 1000)");
        Console.WriteLine($"  longest frame while the bar moves              {median[3]:0} ms (aim: 100)");
    }

    private static double[] RunChild()
    {
        ProcessStartInfo start = new(Environment.ProcessPath!, "start") { RedirectStandardOutput = true, Environment = { [ChildMark] = "1" } };
        using Process child = Process.Start(start)!;
        string last = child.StandardOutput.ReadToEnd().Trim().Split('\n')[^1];
        return [.. last.Split(' ').Select(static figure => double.Parse(figure, CultureInfo.InvariantCulture))];
    }

    private static void RunOnce()
    {
        double runtime = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        long start = Stopwatch.GetTimestamp();
        Art.WarmUp();
        using HeadlessHost host = new();
        Game.Start(host);
        double work = Stopwatch.GetElapsedTime(start).TotalMilliseconds, longest = 0;
        int frames = 0;
        for (; host.Stage.FindAll<LoadingScreen>().Count > 0; frames++)
        {
            double frame = Stopwatches.Milliseconds(() =>
            {
                host.RunFrame(HeadlessHost.FrameTime);
                host.Mixer.Skip(HeadlessHost.FrameTime);
                host.Draw(host.Canvas);
            });
            work += frame;
            longest = frames == 0 ? 0 : Math.Max(longest, frame); // the first one brings the bar
            Thread.Sleep((int)Math.Max(0, HeadlessHost.FrameTime * 1000 - frame)); // other threads work on, as they do in a window
        }
        double total = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{runtime:0.0} {work:0.0} {frames * HeadlessHost.FrameTime * 1000:0.0} {longest:0.0} {total:0.0}"));
    }
}
