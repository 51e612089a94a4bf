using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>A piece of music: its parts, and the room in which they are played.</summary>
public sealed class Score(double quarters, int bars, int bar = 8, int phraseBars = 4)
{
    private const double Ending = 6;

    private readonly Pulse _pulse = new(quarters, bars * bar, phraseBars * bar);
    private readonly List<Part> _parts = [];

    public Room Room { get; init; } = new();

    public double Seconds => _pulse.Seconds;

    /// <param name="instrument">Who plays it.</param>
    /// <param name="level">How loud it is beside a leading voice, in decibels.</param>
    /// <param name="echo">How much of it the room answers.</param>
    public Part Add(Instrument instrument, double level, double echo)
    {
        Part part = new(instrument, _pulse, bar) { Level = level, Echo = echo };
        _parts.Add(part);
        return part;
    }

    public Tape Play()
    {
        double seconds = _pulse.Seconds + Ending;
        Tape all = new(seconds), echoing = new(seconds);
        foreach ((Part part, Tape tape) in _parts.Zip(_parts.AsParallel().AsOrdered().Select(part => part.Play(seconds))))
        {
            double gain = Math.Pow(10, (part.Level - Loudness.Of(tape)) / 20);
            all.Add(tape, gain);
            echoing.Add(tape, gain * part.Echo);
        }
        return all.Add(Room.Answer(echoing));
    }
}
