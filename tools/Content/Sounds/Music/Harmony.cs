namespace Norvale.Content.Sounds.Music;

/// <summary>The chords of some bars.</summary>
public sealed class Harmony
{
    private const int Bar = 8;

    /// <param name="text">Bars with one or more chords of equal length: "D | Em7 A7sus".</param>
    /// <param name="bar">Eighths in a bar.</param>
    public Harmony(string text, int bar = Bar)
    {
        List<Chord> chords = [];
        int at = 0;
        foreach (string[] names in text.Split('|').Select(static names => names.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
        {
            foreach (string name in names)
            {
                chords.Add(Chord.Read(name, at, bar / names.Length, chords.LastOrDefault()));
                at += bar / names.Length;
            }
        }
        (Chords, Length) = (chords, at);
    }

    public IReadOnlyList<Chord> Chords { get; }

    /// <summary>In eighths.</summary>
    public int Length { get; }
}
