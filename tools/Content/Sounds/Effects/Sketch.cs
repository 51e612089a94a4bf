using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Effects;

/// <summary>A short sound put together from some strokes. They all come from one small room.</summary>
public sealed class Sketch
{
    private const double Echo = 0.22, LastEcho = 1.5;

    private static readonly Room Room = new() { Seconds = 0.8, Size = 0.45 };

    private readonly List<(Instrument Instrument, Tone Tone)> _strokes = [];

    /// <param name="instrument">What sounds.</param>
    /// <param name="notes">One after the other.</param>
    /// <param name="at">When the first one comes, in seconds.</param>
    /// <param name="gap">From one to the next.</param>
    /// <param name="held">How long each may ring freely.</param>
    /// <param name="strength">1 is firm.</param>
    public Sketch Play(Instrument instrument, string notes, double at = 0, double gap = 0.07, double held = 0.5, double strength = 0.6)
    {
        foreach (string note in notes.Split(' '))
        {
            _strokes.Add((instrument, new Tone(at, Pitch.Of(note), held, strength)));
            at += gap;
        }
        return this;
    }

    /// <summary>Something falls into a suitcase, and both latches close.</summary>
    public Sketch Pack(double at = 0) =>
        Play(new Drum(), "D3", at, strength: 0.5)
            .Play(new Paper { Peak = 0.1 }, "A5", at, held: 0.12, strength: 0.4)
            .Play(new Tile(), "D7 B6", at + 0.09, gap: 0.075, strength: 0.3);

    public Tape Finish()
    {
        Tape tape = new(_strokes.Max(static stroke => stroke.Tone.Start + stroke.Tone.Seconds) + LastEcho);
        foreach ((Instrument instrument, Tone tone) in _strokes)
        {
            instrument.Play(tape, tone);
        }
        return tape.Add(Room.Answer(tape), Echo);
    }
}
