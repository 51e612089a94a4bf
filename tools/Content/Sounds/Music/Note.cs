namespace Norvale.Content.Sounds.Music;

/// <summary>A written note. Times are in eighths.</summary>
public readonly record struct Note(double At, double Length, int Pitch)
{
    /// <param name="text">Bars of notes with their lengths: "D5:3 E5:1 F#5:4 | -:8". A dash rests.</param>
    /// <param name="bar">Eighths in a bar.</param>
    public static IEnumerable<Note> Read(string text, int bar)
    {
        double at = 0;
        foreach (string notes in text.Split('|'))
        {
            double begin = at;
            foreach (string[] parts in notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static note => note.Split(':')))
            {
                double length = double.Parse(parts[1]);
                if (parts[0] != "-")
                {
                    yield return new Note(at, length, Sounds.Pitch.Of(parts[0]));
                }
                at += length;
            }
            if (at - begin != bar)
            {
                throw new FormatException($"These notes fill {at - begin} eighths of {bar}: {notes}");
            }
        }
    }
}
