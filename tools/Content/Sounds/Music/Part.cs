using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>What one player has to play, and how: no two notes are quite alike.</summary>
/// <param name="instrument">What is played.</param>
/// <param name="pulse">The common time.</param>
/// <param name="bar">Eighths in a bar.</param>
public sealed class Part(Instrument instrument, Pulse pulse, int bar)
{
    private const double Unsteadiness = 0.009;

    private readonly List<Tone> _tones = [];
    private readonly Random _chance = new(instrument.GetType().Name.Length);

    /// <summary>In decibels.</summary>
    public double Level { get; init; }

    /// <summary>How much of it the room answers.</summary>
    public double Echo { get; init; }

    /// <summary>A melody. The higher and the longer a note, the more weight it gets.</summary>
    public Part Sing(int firstBar, string notes, double strength = 0.7, int lift = 0)
    {
        foreach (Note note in Note.Read(notes, bar))
        {
            double weight = 0.9 + (note.Pitch - 74) * 0.012 + 0.02 * Math.Min(note.Length, 4);
            Add(firstBar * bar + note.At, note.Length * 1.02, note.Pitch + lift, strength * weight);
        }
        return this;
    }

    /// <summary>Held chords. A voice that stays on its note does not begin anew.</summary>
    public Part Hold(int firstBar, Harmony harmony, double strength = 0.6, int lift = 0)
    {
        Dictionary<int, Chord> since = [];
        for (int i = 0; i <= harmony.Chords.Count; i++)
        {
            Chord? chord = harmony.Chords.ElementAtOrDefault(i);
            int now = chord?.At ?? harmony.Length;
            foreach ((int pitch, Chord first) in since.Where(held => chord?.Voices.Contains(held.Key) != true).ToArray())
            {
                Add(firstBar * bar + first.At, now - first.At, pitch + lift, strength);
                since.Remove(pitch);
            }
            foreach (int pitch in chord?.Voices ?? [])
            {
                since.TryAdd(pitch, chord!);
            }
        }
        return this;
    }

    /// <summary>Broken chords.</summary>
    /// <param name="firstBar">Where they begin.</param>
    /// <param name="harmony">The chords.</param>
    /// <param name="patterns">One is taken for each bar: a sign an eighth, 0 the bass, 1 and on the voices, a star all of them, a dot nothing.</param>
    /// <param name="strength">1 is firm.</param>
    /// <param name="lift">Half tones higher.</param>
    public Part Pick(int firstBar, Harmony harmony, string[] patterns, double strength = 0.5, int lift = 0)
    {
        int last = -1;
        string pattern = "";
        foreach (Chord chord in harmony.Chords)
        {
            if (chord.At % bar == 0)
            {
                int next = _chance.Next(patterns.Length);
                last = next == last ? (next + 1) % patterns.Length : next;
                pattern = patterns[last];
            }
            for (int i = 0; i < chord.Length; i++)
            {
                char sign = pattern[chord.At % bar + i];
                double accent = strength * (i == 0 ? 1 : i % 2 == 0 ? 0.85 : 0.72);
                if (sign == '*')
                {
                    Roll(firstBar * bar + chord.At + i, chord.Length - i + 0.5, chord, accent, lift);
                }
                else if (sign != '.')
                {
                    Add(firstBar * bar + chord.At + i, chord.Length - i + 0.5, Choose(chord, sign - '0') + lift, accent);
                }
            }
        }
        return this;
    }

    /// <summary>The lowest notes.</summary>
    public Part Ground(int firstBar, Harmony harmony, double strength = 0.6, int lift = 0)
    {
        foreach (Chord chord in harmony.Chords)
        {
            Add(firstBar * bar + chord.At, chord.Length, chord.Bass + lift, strength);
        }
        return this;
    }

    public Tape Play(double seconds) => instrument.Play(new Tape(seconds), _tones.OrderBy(static tone => tone.Start));

    private static int Choose(Chord chord, int number) =>
        number == 0 ? chord.Bass : chord.Voices[(number - 1) % chord.Voices.Length] + 12 * ((number - 1) / chord.Voices.Length);

    /// <summary>The thumb runs over all voices.</summary>
    private void Roll(double at, double length, Chord chord, double strength, int lift)
    {
        foreach (int pitch in chord.Voices)
        {
            Add(at += 0.09, length, pitch + lift, strength);
        }
    }

    private void Add(double at, double length, int pitch, double strength)
    {
        double start = Math.Max(0, pulse.At(at) + Unsteadiness * (_chance.NextDouble() - 0.5 + _chance.NextDouble() - 0.5));
        _tones.Add(new Tone(start, pitch, pulse.At(at + length) - pulse.At(at), strength * (0.94 + 0.12 * _chance.NextDouble())));
    }
}
