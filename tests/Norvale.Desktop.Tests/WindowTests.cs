/*
 * Plays the real program on a virtual screen, with xdotool as the player's hand and pixel colours
 * as the eyes. The first game must find a word while a second start is turned away; a later game
 * must then show that word again. What links the runs is the shared player's folder, so their
 * order matters.
 */
using SkiaSharp;

namespace Norvale.Desktop.Tests;

public sealed class WindowTests : IDisposable
{
    /// <summary>Where the three letters of the first level stand on the wheel, in whatever order they came.</summary>
    private static readonly (int X, int Y)[] Letters = [(360, 900), (475, 1103), (245, 1103)];

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("player-");
    private readonly VirtualScreen _screen = new();
    private int _order;

    [Fact]
    public void ThePlayerTracesWordsInTheRealWindow()
    {
        using (RunningGame game = Start())
        {
            game.WaitFor("the letter wheel", HasWheel);
            Assert.DoesNotContain("Exception", game.Log);
            using (RunningGame second = Start())
            {
                second.WaitFor("its message", _ => second.Log.Contains("running already"));
                // The fonts of the system decide how low the button stands, and the log comes before the window.
                for (int i = 0; i < 40 && !second.HasEnded; i++)
                {
                    // The click moves through heights 480 to 520 in steps of 10 and begins again,
                    // up to 40 times, until the second program has ended.
                    _screen.Do($"sleep 0.2 mousemove 360 {480 + i % 5 * 10} click 1");
                }
                Assert.Equal(1, second.WaitForEnd());
            }
            // The check also acts: as long as no found cell is seen, each look traces one more
            // order. The answer is from before the tracing, so a word just found is noticed at the
            // next look.
            game.WaitFor("a found word", picture =>
            {
                bool hasFound = HasFoundCell(picture);
                if (!hasFound)
                {
                    TraceNextOrder();
                }
                return hasFound;
            });
            Assert.Equal(0, game.End());
        }
        using RunningGame again = Start(soundDelay: 10_000); // its device sleeps
        again.WaitFor("the letter wheel", HasWheel);
        again.WaitFor("what was found before", static picture => Find(picture, static color => Near(color, 0x4AA8E0) || Near(color, 0x147C77)));
        Assert.Equal(0, again.End());
    }

    public void Dispose()
    {
        _screen.Dispose();
        _folder.Delete(recursive: true);
    }

    /// <summary>
    /// The point lies in the middle of the three letters, where the bare wheel shows.
    /// </summary>
    private static bool HasWheel(SKBitmap picture) => Near(picture.GetPixel(360, 1036), 0xFFF9EC);

    private static bool HasFoundCell(SKBitmap picture) => Find(picture, static color => Near(color, 0x147C77));

    /// <summary>Somewhere in the crossword.</summary>
    private static bool Find(SKBitmap picture, Func<SKColor, bool> isIt)
    {
        for (int y = 130; y < 700; y += 4)
        {
            for (int x = 30; x < 690; x += 4)
            {
                if (isIt(picture.GetPixel(x, y)))
                {
                    return true;
                }
            }
        }
        return false;
    }

    private static bool Near(SKColor color, uint rgb) =>
        Math.Abs(color.Red - (int)(rgb >> 16 & 255)) + Math.Abs(color.Green - (int)(rgb >> 8 & 255)) + Math.Abs(color.Blue - (int)(rgb & 255)) < 16;

    /// <summary>
    /// The window gets the size of the screen, because clicks and pixel checks use fixed screen
    /// positions.
    /// </summary>
    private RunningGame Start(int soundDelay = 1) => new(_screen, _folder.FullName, soundDelay, "--size", $"{VirtualScreen.Width}x{VirtualScreen.Height}");

    /// <summary>Tries the orders of the three letters, one after another, and leaves each word time to fly into its cells.</summary>
    private void TraceNextOrder()
    {
        (int X, int Y) a = Letters[_order / 2], b = Letters[(_order / 2 + 1 + _order % 2) % 3], c = Letters[(_order / 2 + 2 - _order % 2) % 3];
        // Half of _order picks the first letter, and its parity swaps the other two. So 0 gives
        // letters 0, 1, 2, then 1 gives 0, 2, 1, and 3 gives 1, 0, 2. After 5 it starts again.
        _order = (_order + 1) % 6;
        _screen.Do($"mousemove {a.X} {a.Y} mousedown 1 mousemove {b.X} {b.Y} sleep 0.05 mousemove {c.X} {c.Y} sleep 0.05 mouseup 1 sleep 0.8");
    }
}
