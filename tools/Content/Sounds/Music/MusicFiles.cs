/*
 * Turns a name into a finished Opus file. Write looks up the recipe in Pieces, runs it to get a
 * tape, and encodes that tape in stereo. Scores are brought to a common level, then end softly or
 * loop; the pieces for the game also get a pause, while the landscape is played directly at a much
 * lower level.
 */
using Kiln;

namespace Norvale.Content.Sounds.Music;

/// <summary>Writes the music under the names by which the game looks for it.</summary>
public static class MusicFiles
{
    private const double Level = -24, LandscapeLevel = -42, LastEcho = 2, Pause = 20;
    private const int BitsPerSecond = 64000;

    /// <summary>
    /// The values are functions, so a piece is composed and played only when Write asks for it, and
    /// reading Names costs nothing.
    /// </summary>
    private static readonly Dictionary<string, Func<Tape>> Pieces = new()
    {
        ["Main"] = static () => Loop(MainTheme.Write()),
        ["Game0"] = static () => InTurns(Brook.Write()),
        ["Game1"] = static () => InTurns(Lanterns.Write()),
        ["Game2"] = static () => InTurns(Evening.Write()),
        ["Game3"] = static () => InTurns(Footpath.Write()),
        ["Game4"] = static () => InTurns(Market.Write()),
        ["Game5"] = static () => InTurns(NightTrain.Write()),
        ["MainToGame"] = static () => Once(Transitions.ToGame()),
        ["GameToMain"] = static () => Once(Transitions.ToMain()),
        ["LevelComplete"] = static () => Once(Transitions.LevelComplete()),
        ["Ambient0"] = static () => Landscape.Play().LevelTo(LandscapeLevel),
    };

    public static IEnumerable<string> Names => Pieces.Keys;

    public static void Write(string folder, string name)
    {
        Directory.CreateDirectory(folder);
        Tape tape = Pieces[name]();
        // The names here must match the recipes that loop their tape, so a new looping piece has
        // to be entered in both places.
        File.WriteAllBytes(Path.Combine(folder, name + ".opus"), OpusWriter.Write(tape.Interleave(), 2, BitsPerSecond, loops: name is "Main" or "Ambient0"));
    }

    private static Tape Once(Score score) => score.Play().LevelTo(Level).EndSoftly(LastEcho);

    /// <summary>The next one starts at its end, after a while in which only the landscape is heard.</summary>
    private static Tape InTurns(Score score) => Once(score).Rest(Pause);

    private static Tape Loop(Score score) => score.Play().LevelTo(Level).Loop(score.Seconds + LastEcho);
}
