using Kiln;

namespace Norvale.Content.Sounds.Music;

/// <summary>Writes the music under the names by which the game looks for it.</summary>
public static class MusicFiles
{
    private const double Level = -24, LandscapeLevel = -33, LastEcho = 2;
    private const int BitsPerSecond = 40000;

    private static readonly Dictionary<string, Func<Tape>> Pieces = new()
    {
        ["Main"] = static () => Loop(MainTheme.Write()),
        ["Game0"] = static () => Once(Brook.Write()),
        ["Game1"] = static () => Once(Lanterns.Write()),
        ["Game2"] = static () => Once(Evening.Write()),
        ["Game3"] = static () => Once(Footpath.Write()),
        ["Game4"] = static () => Once(Market.Write()),
        ["Game5"] = static () => Once(NightTrain.Write()),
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
        File.WriteAllBytes(Path.Combine(folder, name + ".opus"), OpusWriter.Write(tape.Interleave(), 2, BitsPerSecond, loops: name is "Main" or "Ambient0"));
    }

    private static Tape Once(Score score) => score.Play().LevelTo(Level).EndSoftly(LastEcho);

    private static Tape Loop(Score score) => score.Play().LevelTo(Level).Loop(score.Seconds + LastEcho);
}
