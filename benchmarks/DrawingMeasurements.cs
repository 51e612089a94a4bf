/*
 * Compares the engine's frames with bare SkiaSharp calls, and times frames of the game's own
 * animations that have no bare counterpart. CompareLetters uses BareLetters as its lower limit,
 * while CompareTrace records a drawn frame and plays it back. Rest counts how many frames of an
 * unmoving screen are drawn at all. TimeScene starts an animation on a new SampleScreen and
 * gathers the times and allocations of the frames that follow.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Benchmarks;

/// <summary>What drawing costs beside bare calls of the same library. Aim: at most 1.5 times.</summary>
public sealed class DrawingMeasurements : Measurement
{
    public override string Name => "drawing";

    public override void Run()
    {
        // The 150 in these names is written by hand and has to agree with BareLetters.Count.
        CompareLetters("150 outlined letters and tiles moving", hasTiles: true);
        CompareLetters("150 outlined letters moving");
        CompareLetters("the same, also growing", grows: true);
        CompareLetters("the same, turning instead", turns: true);
        CompareTrace(720);
        // Twice the width is four times the pixels, 1440 by 2560 instead of 720 by 1280, which
        // shows how the cost grows with area.
        CompareTrace(1440);
        Rest();
        TimeScene("a dialog coming in", 720, 17, OpenDialog);
        TimeScene("the same, twice as large", 1440, 17, OpenDialog);
        TimeScene("six cells popping", 720, 35, static screen => screen.Cells.Take(6).ToList().ForEach(static cell => cell.Pop()));
        TimeScene("a counter that counts", 720, 60, static screen =>
        {
            Counter coins = screen.FindAll<Counter>()[0];
            // Sets a new text as the value moves, so these frames include the work that a changed
            // label causes.
            Tween.Between(1240, 5000, 1, value => coins.Amount.Text = $"{value:#,0}");
        });
        TimeScene("100 rows scrolling", 720, 60, ScrollRows);
        TimeScene("the wheel of fortune turning", 720, 120, TurnWheel);
        TimeScene("confetti", 720, 60, static screen => screen.Add(new Confetti()));
    }

    private static void CompareLetters(string name, bool hasTiles = false, bool grows = false, bool turns = false)
    {
        using HeadlessHost host = new();
        // Both sides get this one style, so they draw the same typeface, size and outline.
        TextStyle style = new(Texts.Title.Typeface, 64, SKColors.White) { OutlineColor = Theme.Ink, OutlineWidth = 5 };
        Node[] letters = [.. Enumerable.Range(0, BareLetters.Count).Select(i => Letter(i))];
        // Added once, before the timing. The frames then pay for moving and drawing the nodes, not
        // for making them.
        host.Stage.Add(letters);
        using BareLetters bare = new(style, Plates.FoundCell);
        // Both sides get a frame number and take the motion from Orbit, so equal numbers mean
        // equal places.
        Stopwatches.Compare(name, frame => bare.Draw(frame, hasTiles, grows, turns), frame =>
        {
            for (int i = 0; i < letters.Length; i++)
            {
                (Vector2 place, float scale) = BareLetters.Orbit(i, frame);
                letters[i].Position = place;
                letters[i].Scale = new Vector2(grows ? scale : 1);
                // The bare side negates its angle because its y axis points down. For letter 2 in
                // frame 10 it turns by -32 degrees, and this side by 32.5.
                letters[i].Rotation = turns ? frame * 3 + i + 0.5f : 0; // half a degree off: no glyph of the other side's cache
            }
            host.Step();
        });

        Node Letter(int i)
        {
            Label letter = new(style, $"{(char)('A' + i % 26)}");
            return hasTiles ? new Picture(Plates.FoundCell) { Size = new Vector2(BareLetters.TileSize), Children = { letter } } : letter;
        }
    }

    /// <summary>The bare side replays the very calls that the engine makes.</summary>
    private static void CompareTrace(int width)
    {
        using HeadlessHost host = new(width, width * 16 / 9);
        SampleScreen screen = new();
        host.Stage.Add(screen);
        // Three letters of the wheel and a loose end. The last entry is a placeholder until the
        // timed step overwrites it.
        Vector2[] path = [screen.Letters[0].WorldPosition, screen.Letters[2].WorldPosition, screen.Letters[1].WorldPosition, Vector2.Zero];
        screen.Trace.Follow(path);
        // Lets the trace appear before the recording, so that the recorded calls include it.
        host.StepFor(1);
        using SKPictureRecorder recorder = new();
        // A stage where nothing has changed may have nothing to draw, so a redraw is asked for
        // before the calls are recorded.
        host.Stage.Redraw();
        host.Draw(recorder.BeginRecording(new SKRect(0, 0, host.Pixels.X, host.Pixels.Y)));
        using SKPicture calls = recorder.EndRecording();
        Stopwatches.Compare($"a screen {width} wide, a word being traced", _ => calls.Playback(host.Canvas), frame =>
        {
            // Moves the loose end on a circle of radius 0.2 around the third point. That changes
            // something in each frame but keeps the picture close to the recorded one, so the two
            // sides stay comparable.
            path[3] = path[2] + new Vector2(MathF.Sin(frame * 0.1f), MathF.Cos(frame * 0.1f)) * 0.2f;
            screen.Trace.Follow(path);
            host.Step();
        });
    }

    private static void Rest()
    {
        using HeadlessHost host = new();
        host.Stage.Add(new SampleScreen());
        // Time for the screen to come to rest. Frames drawn until then are left out by reading the
        // counter afterwards.
        host.StepFor(2);
        int drawn = host.DrawnFrames;
        Stopwatches.Time($"a screen at rest, {host.Stage.FindAll<Node>(includeInactive: true).Count} nodes", () => host.Step());
        Console.WriteLine($"  {host.DrawnFrames - drawn} of those frames were drawn");
    }

    /// <summary>
    /// Starts the scrim and the card together: one fades in from transparent while the other grows
    /// from its opening scale to 1.
    /// </summary>
    private static void OpenDialog(SampleScreen screen)
    {
        Scrim scrim = new() { Alpha = 0 };
        DialogCard card = new("Leaving already?")
        {
            Scale = new Vector2(Theme.DialogOpenScale),
            Children = { new Label(Texts.Body, "Your place is saved."), Buttons.Pair(Buttons.Refusal("Quit"), Buttons.Wide("Stay")) },
        };
        screen.Add(scrim, card);
        scrim.FadeTo(1, Theme.ScrimTime);
        card.ScaleTo(1, Theme.DialogOpenTime, Theme.DialogOpenEase);
    }

    private static void TurnWheel(SampleScreen screen)
    {
        Node wheel = new() { Size = new Vector2(524), Children = { new Picture(Plates.FortuneSectors) { Anchor = Anchor.Fill } } };
        // Eight sectors of 45 degrees make the full circle. Icon and label sit straight above the
        // middle of their node, at 178 and 110, and the node's rotation carries both into their
        // sector.
        for (int i = 0; i < 8; i++)
        {
            Picture icon = new(Assets.Icon("coin", 84)) { Position = new Vector2(0, 178) };
            wheel.Add(new Node { Rotation = 45 * i, Children = { icon, new Label(Texts.Row, "50") { Position = new Vector2(0, 110) } } });
        }
        screen.Add(new Picture(Plates.FortuneRim) { Size = new Vector2(576, 586) }, wheel, new Picture(Plates.FortuneLight) { Size = new Vector2(524) });
        // Five full turns. OutCubic is fastest at its start, so the 120 timed frames cover the
        // quick part of the turn.
        wheel.RotateBy(-1800, 5, Ease.OutCubic);
    }

    private static void ScrollRows(SampleScreen screen)
    {
        Column rows = new() { Spacing = 14 };
        for (int i = 0; i < 100; i++)
        {
            Ticket row = new(new Vector2(672, 108), stub: 208, notch: 11);
            row.Main.Add(new Picture(Assets.Icon("coin", 80)) { Anchor = Anchor.Left, Position = new Vector2(66, 0) }, new Label(Texts.Title, $"{i}"));
            row.Stub.Add(Buttons.Price("$1.99"));
            rows.Add(row);
        }
        ScrollView list = new() { Size = new Vector2(720, 900), Content = rows };
        screen.Add(list);
        // Stays inside the content: 100 rows of 108 with gaps of 14 are 12,186 high, and the view
        // reaches 3000 + 900 at the end. Rows keep entering and leaving on the way.
        Tween.Between(0, 3000, 1, offset => list.Offset = offset);
    }

    /// <summary>
    /// Runs the scene six times, each on a host of its own, and pools the frames of the last four
    /// rounds. The first two warm up the code and are dropped. What begin itself costs is not in
    /// the times, just the steps after it.
    /// </summary>
    private static void TimeScene(string name, int width, int frames, Action<SampleScreen> begin)
    {
        List<double> times = [];
        long bytes = 0;
        for (int round = 0; round < 6; round++)
        {
            using HeadlessHost host = new(width, width * 16 / 9);
            SampleScreen screen = new();
            host.Stage.Add(screen);
            // Gets the first frames of the new screen out of the way, so that they don't count as
            // part of the animation.
            host.Step(2);
            begin(screen);
            for (int i = 0; i < frames; i++)
            {
                // Counts this thread's allocations alone. What other threads allocate during the
                // step doesn't show.
                long before = GC.GetAllocatedBytesForCurrentThread();
                double time = Stopwatches.Milliseconds(() => host.Step());
                if (round > 1)
                {
                    times.Add(time);
                    bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                }
            }
        }
        // Sorting makes the two indexes below a median and a 95th percentile. With 17 frames there
        // are 68 times, and the indexes are 34 and 64.
        times.Sort();
        (double median, double most) = (times[times.Count / 2], times[times.Count * 19 / 20]);
        Console.WriteLine($"  {name,-46} median {median:0.00} ms, 19 of 20 under {most:0.00} ms, {bytes / times.Count} B a frame");
    }
}
