using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>What one player has to play, written from the beginning to the end.</summary>
/// <param name="instrument">What is played.</param>
/// <param name="bar">Eighths in a bar.</param>
/// <param name="chance">Its whims: no bar is played quite like the one before.</param>
public sealed class Part(Instrument instrument, int bar, Random chance)
{
    private const double Unsteadiness = 0.009;

    private readonly List<Note> _notes = [];

    /// <summary>Up to here it is written, in eighths.</summary>
    public int Length { get; private set; }

    public Part Rest(int bars)
    {
        Length += bars * bar;
        return this;
    }

    /// <summary>A melody. The higher and the longer a note, the more weight it gets; between the beats it gets less.</summary>
    /// <param name="text">Bars of notes with their lengths in eighths: "D5:3 E5:1 F#5:4 | -:8". A dash rests.</param>
    /// <param name="strength">1 is firm.</param>
    public Part Sing(string text, double strength = 0.7)
    {
        foreach (string notes in text.Split('|'))
        {
            double at = Length;
            foreach (string[] note in notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static note => note.Split(':')))
            {
                double length = double.Parse(note[1]);
                if (note[0] != "-")
                {
                    int pitch = Pitch.Of(note[0]);
                    double accent = at % 2 == 0 ? 1 : 0.8;
                    Write(at, length, pitch, strength * accent * (0.9 + (pitch - 74) * 0.012 + 0.02 * Math.Min(length, 4)));
                }
                at += length;
            }
            if (at != Length + bar)
            {
                throw new FormatException($"These notes fill {at - Length} eighths of {bar}: {notes}");
            }
            Length += bar;
        }
        return this;
    }

    /// <summary>Held chords. A voice that stays on its note does not start over.</summary>
    public Part Hold(Harmony harmony, double strength = 0.6, int lift = 0)
    {
        Dictionary<int, int> since = [];
        foreach (Chord? chord in harmony.Chords.Append(null))
        {
            int now = chord?.At ?? harmony.Length;
            foreach ((int pitch, int begin) in since.Where(held => chord?.Voices.Contains(held.Key) != true).ToArray())
            {
                Write(Length + begin, now - begin, pitch + lift, strength);
                since.Remove(pitch);
            }
            foreach (int pitch in chord?.Voices ?? [])
            {
                since.TryAdd(pitch, now);
            }
        }
        Length += harmony.Length;
        return this;
    }

    /// <summary>Broken chords.</summary>
    /// <param name="harmony">The chords.</param>
    /// <param name="patterns">One is taken for each bar: a sign an eighth, 0 the bass, a plus its fifth, 1 and on the voices, a star all of them, a dot nothing.</param>
    /// <param name="strength">1 is firm.</param>
    public Part Pick(Harmony harmony, string[] patterns, double strength = 0.5)
    {
        string pattern = "";
        foreach (Chord chord in harmony.Chords)
        {
            int begin = chord.At % bar;
            if (begin == 0)
            {
                string[] others = [.. patterns.Where(other => other != pattern)];
                pattern = others is [] ? pattern : others[chance.Next(others.Length)];
            }
            for (int i = 0; i < chord.Length; i++)
            {
                double accent = i == 0 ? 1 : i % 2 == 0 ? 0.85 : 0.72, later = Length + chord.At + i;
                foreach (int pitch in Choose(chord, pattern[begin + i]))
                {
                    Write(later, chord.Length - i + 0.5, pitch, strength * accent);
                    later += 0.09; // the thumb runs over the strings
                }
            }
        }
        Length += harmony.Length;
        return this;
    }

    /// <summary>The lowest notes.</summary>
    public Part Ground(Harmony harmony, double strength = 0.5)
    {
        foreach (Chord chord in harmony.Chords)
        {
            Write(Length + chord.At, chord.Length, chord.Bass, strength);
        }
        Length += harmony.Length;
        return this;
    }

    /// <summary>Strokes without a tune.</summary>
    /// <param name="bars">How many.</param>
    /// <param name="pattern">They share the bar: a digit strikes, 9 firmly, a dot waits.</param>
    /// <param name="pitch">Of every stroke.</param>
    public Part Beat(int bars, string pattern, string pitch)
    {
        double step = (double)bar / pattern.Length;
        for (int i = 0; i < bars * pattern.Length; i++)
        {
            if (pattern[i % pattern.Length] is not '.' and char sign)
            {
                Write(Length + i * step, 0.5, Pitch.Of(pitch), (sign - '0') / 9.0);
            }
        }
        return Rest(bars);
    }

    public Tape Play(Pulse pulse, double seconds)
    {
        Tape tape = new(seconds);
        foreach (Note note in _notes.OrderBy(static note => note.At))
        {
            double late = Unsteadiness * (chance.NextDouble() - 0.5 + chance.NextDouble() - 0.5);
            double start = Math.Max(0, pulse.At(note.At) + late), strength = note.Strength * pulse.Firmness(note.At) * (0.94 + 0.12 * chance.NextDouble());
            Tone tone = new(start, note.Pitch, pulse.At(note.At + note.Length) - pulse.At(note.At), strength);
            instrument.Play(tape, tone with { Strength = strength * instrument.TouchFor(tone.Hertz) });
        }
        return tape;
    }

    private static IEnumerable<int> Choose(Chord chord, char sign) => sign switch
    {
        '.' => [],
        '*' => chord.Voices,
        '0' => [chord.Bass],
        '+' => [chord.Fifth],
        _ => [chord.Voices[(sign - '1') % chord.Voices.Length] + 12 * ((sign - '1') / chord.Voices.Length)],
    };

    private void Write(double at, double length, int pitch, double strength) => _notes.Add(new Note(at, length, pitch, strength));
}
