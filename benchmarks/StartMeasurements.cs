using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Kiln;
using Kiln.Desktop;
using Norvale.Desktop;
using Norvale.Scenes;
using Norvale.Screens;
using Norvale.Tests;

namespace Norvale.Benchmarks;

/// <summary>
/// From the start of the process until a new player can trace a word, in a real window that no screen shows. Each run is a
/// process of its own, because most of it happens once.
/// </summary>
public sealed class StartMeasurements : Measurement
{
    private const string ChildMark = "NORVALE_MEASURES_START";
    private const string New = "new", Known = "known";
    private const int Runs = 5;

    /// <summary>Before the loading screen has faded away, nobody can play.</summary>
    private const double Fade = 1000;

    /// <summary>A start that takes longer never ends.</summary>
    private const double Patience = 60_000;

    /// <summary>Asked once: each time litters the memory that is measured here.</summary>
    private static readonly DateTime Began = Process.GetCurrentProcess().StartTime;

    public override string Name => "start";

    public override void Run()
    {
        if (Environment.GetEnvironmentVariable(ChildMark) is { } player)
        {
            RunOnce(isKnown: player == Known);
            return;
        }
        double[][] runs = [.. Enumerable.Range(0, Runs).Select(static _ => RunChild(New))];
        double[] medians = [.. Enumerable.Range(0, runs[0].Length).Select(i => runs.Select(run => run[i]).Order().ElementAt(Runs / 2))];
        Console.WriteLine($"  the first picture (aim: 600)                   {medians[1]:0} ms");
        Console.WriteLine($"    the runtime until the first line of ours     {medians[0]:0} ms");
        Console.WriteLine($"  the wheel answers (aim: 2000)                  {medians[2]:0} ms");
        Console.WriteLine($"    the runtime and the fade (the lower limit)   {medians[0] + Fade:0} ms");
        Console.WriteLine($"    work of all threads until then               {medians[3]:0} ms");
        Console.WriteLine($"  longest frame while the bar moves (aim: 100)   {medians[4]:0} ms of work");
        Console.WriteLine($"  memory in a level (aim: 150)                   {RunChild(Known)[5]:0} MB");
    }

    /// <param name="player">A new one starts in a level with a hand that never rests.</param>
    private static double[] RunChild(string player)
    {
        ProcessStartInfo start = new(Environment.ProcessPath!, "start")
        {
            RedirectStandardOutput = true,
            Environment = { [ChildMark] = player, ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        using Process child = Process.Start(start)!;
        string last = child.StandardOutput.ReadToEnd().Trim().Split('\n')[^1];
        child.WaitForExit();
        return child.ExitCode == 0
            ? [.. last.Split(' ').Select(static figure => double.Parse(figure, CultureInfo.InvariantCulture))]
            : throw new InvalidOperationException("The game did not start. Its log stands above.");
    }

    private static void RunOnce(bool isKnown)
    {
        double runtime = Age();
        string path = Directory.CreateTempSubdirectory("start-").FullName;
        try
        {
            StartWatch watch = new(isKnown);
            DesktopGame.Run(path, new Log(), new WindowOptions { Size = new Vector2(720, 1280) }, host =>
            {
                host.Stage.Add(watch);
                if (isKnown)
                {
                    StartedGame.BeAt(8);
                }
            });
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture, $"{runtime:0} {watch.FirstPicture:0} {watch.Playable:0} {watch.Work:0} {watch.Longest:0} {watch.Megabytes:0}"));
            Environment.ExitCode = watch.Megabytes > 0 ? 0 : 1;
        }
        finally
        {
            Directory.Delete(path, recursive: true);
        }
    }

    /// <summary>Milliseconds since the process began.</summary>
    private static double Age() => (DateTime.Now - Began).TotalMilliseconds;

    /// <summary>Looks at the game from inside its frames, and ends it.</summary>
    private sealed class StartWatch(bool opensLevel) : Node
    {
        /// <summary>Milliseconds in the level, until the game has tidied up.</summary>
        private const double Rest = 8000;

        private double _last;

        public double FirstPicture { get; private set; }
        public double Playable { get; private set; }
        public double Work { get; private set; }
        public double Longest { get; private set; }
        public double Megabytes { get; private set; }

        protected override void OnFrame(float seconds)
        {
            double age = Age(), work = ProcessorTime.Milliseconds;
            Host host = Host.Current;
            if (host.Clock.Frame == 2)
            {
                FirstPicture = age;
            }
            if (Playable > 0)
            {
                if (!opensLevel || age > Playable + Rest)
                {
                    Megabytes = Environment.WorkingSet / 1e6;
                    host.Quit();
                }
                return;
            }
            Longest = host.Clock.Frame > 2 ? Math.Max(Longest, work - _last) : 0;
            _last = work;
            if (!ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady && host.Stage.FindAll<LoadingScreen>().Count == 0)
            {
                (Playable, Work) = (age, Environment.CpuUsage.TotalTime.TotalMilliseconds);
                if (opensLevel)
                {
                    StartedGame.Open();
                }
            }
            else if (age > Patience)
            {
                host.Quit();
            }
        }
    }
}
