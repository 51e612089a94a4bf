/*
 * Drives the started game through a scripted player and measures it in two parts. First come
 * single situations: a word being traced, letters flying and the screen at rest, in which the
 * state left by one is the start of the next. PlayOn then plays many levels in a row while a
 * FrameWatch on the stage times the frames from within, since PlayLevel steps the host by itself.
 * Rest leaves the pauses between levels out of those times.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Kiln;
using Kiln.Desktop;
using Norvale.Data;
using Norvale.Tests;
using SkiaSharp;

namespace Norvale.Benchmarks;

/// <summary>The game as it is played: its frames, and a hundred levels in a row.</summary>
public sealed class PlayMeasurements : Measurement
{
    private const int Levels = 100;

    public override string Name => "play";

    public override void Run()
    {
        using StartedGame game = StartedGame.AtLevel(8); // the first ones have a hand that never rests
        HeadlessHost host = game.Host;
        host.FramesPerPicture = 1;
        Player player = new(host);
        host.StepFor(10); // the settings have been fetched
        // BeginTrace runs before CompareFrame, as arguments are evaluated first. The trace is
        // therefore on screen when the bare calls are recorded.
        CompareFrame("a word being traced (aim: 1.5 times)", host, BeginTrace(host, player));
        // Enters the whole word of which the trace had two letters, which sets off the flight that
        // is timed next.
        player.Enter(Player.Words[0]);
        TimeFrames("letters flying into the crossword", host, 40);
        // Lets the flight end before the drawn frames are counted. Otherwise its last frames would
        // count as frames at rest.
        host.StepFor(3);
        int drawn = host.DrawnFrames;
        Stopwatches.Time("at rest (aim: 500 us, 3 % of one core)", () => host.Step());
        Console.WriteLine($"  {host.DrawnFrames - drawn} of those frames were drawn (aim: 0)");
        PlayOn(host, player);
    }

    /// <summary>
    /// Brings the game into the middle of a trace, then returns the step that keeps it there.
    /// </summary>
    private static Action<int> BeginTrace(HeadlessHost host, Player player)
    {
        // Two letters leave the word unfinished, so the steps that follow stay within the trace.
        player.Trace(Player.Words[0][..2]);
        host.StepFor(1);
        Vector2 last = host.Pointer.Position;
        return frame =>
        {
            // A circle of radius 0.1 around the last place: enough to move the pointer in each
            // frame, too little to reach another letter.
            host.Drag(last + new Vector2(MathF.Sin(frame * 0.1f), MathF.Cos(frame * 0.1f)) * 0.1f);
            host.Step();
        };
    }

    /// <summary>The bare side replays the very calls that the frame makes.</summary>
    private static void CompareFrame(string name, HeadlessHost host, Action<int> step)
    {
        using SKPictureRecorder recorder = new();
        host.Stage.Redraw();
        host.Draw(recorder.BeginRecording(new SKRect(0, 0, host.Pixels.X, host.Pixels.Y)));
        using SKPicture calls = recorder.EndRecording();
        Stopwatches.Compare(name, _ => calls.Playback(host.Canvas), step);
    }

    private static void TimeFrames(string name, HeadlessHost host, int frames)
    {
        // The frames run one after another as the sequence is read, and are sorted afterwards. Of
        // 40 times, index 20 is the median and the last one the longest.
        double[] times = [.. Enumerable.Range(0, frames).Select(_ => Stopwatches.Milliseconds(() => host.Step())).Order()];
        Console.WriteLine($"  {name,-46} median {times[frames / 2]:0.00} ms, longest {times[^1]:0.00} ms");
    }

    private static void PlayOn(HeadlessHost host, Player player)
    {
        FrameWatch watch = new();
        host.Stage.Add(watch);
        // Taken before the first level, so that the figure after the last one shows what playing
        // leaves behind.
        long before = LiveBytes();
        for (int level = 0; level < Levels; level++)
        {
            player.PlayLevel();
            watch.Rest();
        }
        // Needs at least one change of level, as the median and the longest are read by index.
        double[] openings = [.. watch.Openings.Order()];
        Console.WriteLine($"  {Levels} levels in a row, {watch.Frames} frames");
        Console.WriteLine($"    a level opens in (aim: 150 ms)               median {openings[openings.Length / 2]:0.0} ms, longest {openings[^1]:0.0} ms");
        Console.WriteLine($"    the longest frame                            {watch.Longest:0.0} ms, {watch.LongFrames} over a sixtieth of a second (aim: 50), {watch.VeryLongFrames} over 50 ms (aim: 0)");
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"    memory                                       {before / 1e6:0.0} MB before, {LiveBytes() / 1e6:0.0} MB after, working set {Process.GetCurrentProcess().WorkingSet64 / 1e6:0} MB (aim: 150)"));
    }

    /// <summary>
    /// Collects first, so that garbage waiting to be freed doesn't look like growth.
    /// </summary>
    private static long LiveBytes() => GC.GetTotalMemory(forceFullCollection: true);

    /// <summary>Times each frame from the inside, whoever steps the host.</summary>
    private sealed class FrameWatch : Node
    {
        /// <summary>
        /// In milliseconds: 16.7 and 50. A frame of 60 ms exceeds both and is counted in LongFrames
        /// as well as in VeryLongFrames.
        /// </summary>
        private const double Short = 1000.0 / 60, Long = 50;

        private double _last = ProcessorTime.Milliseconds;
        /// <summary>
        /// Starts with the level on screen, so that this one doesn't count as opened.
        /// </summary>
        private LevelInfo? _level = Player.Screen.LevelInfo;

        public int Frames { get; private set; }

        /// <summary>Over a sixtieth of a second.</summary>
        public int LongFrames { get; private set; }

        public int VeryLongFrames { get; private set; }

        public double Longest { get; private set; }

        public List<double> Openings { get; } = [];

        /// <summary>The player thinks, and the window tidies up. Nobody sees how long that takes.</summary>
        public void Rest()
        {
            Memory.TidyUp();
            // Starts the clock anew after tidying up, or the next frame would seem to have taken
            // that time too.
            _last = ProcessorTime.Milliseconds;
        }

        /// <summary>
        /// Measures from one call to the next, so a time includes whatever ran in between, such as
        /// the rest of the previous frame.
        /// </summary>
        protected override void OnFrame(float seconds)
        {
            double now = ProcessorTime.Milliseconds, time = now - _last;
            _last = now;
            Frames++;
            Longest = Math.Max(Longest, time);
            LongFrames += time > Short ? 1 : 0;
            VeryLongFrames += time > Long ? 1 : 0;
            // The screen has another level than in the previous call, so the opening lies in the
            // interval just measured. It also counts among the long frames above if it is over
            // their limits.
            if (_level != Player.Screen.LevelInfo)
            {
                _level = Player.Screen.LevelInfo;
                Openings.Add(time);
            }
        }
    }
}
