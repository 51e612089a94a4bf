using Norvale.Content.Sounds.Instruments;

namespace Norvale.Content.Sounds.Music;

/// <summary>A piece of music: its parts, and the room in which they are played together.</summary>
/// <param name="quarters">Quarter notes in a minute.</param>
/// <param name="bar">Eighths in a bar.</param>
/// <param name="phrase">Bars in a phrase.</param>
public sealed class Score(double quarters, int bar = 8, int phrase = 4)
{
    private const double LastEcho = 6, BrightHertz = 2500, Brightness = 6;

    private readonly List<(Part Part, double Level, double Echo)> _parts = [];

    /// <summary>How freely time is kept: 1 sings, 0 dances.</summary>
    public double Freedom { get; init; } = 1;

    private Pulse Pulse => new(quarters, _parts.Max(static entry => entry.Part.Length), phrase * bar, Freedom);

    /// <summary>Without the last echo.</summary>
    public double Seconds => Pulse.Seconds;

    /// <param name="instrument">Who plays it.</param>
    /// <param name="level">How loud it is, in decibels beside the others.</param>
    /// <param name="echo">How much of it the room answers.</param>
    public Part Add(Instrument instrument, double level, double echo)
    {
        Part part = new(instrument, bar, new Random(_parts.Count));
        _parts.Add((part, level, echo));
        return part;
    }

    public Tape Play()
    {
        Pulse pulse = Pulse;
        double seconds = pulse.Seconds + LastEcho;
        Tape all = new(seconds), echoing = new(seconds);
        IEnumerable<Tape> tapes = _parts.AsParallel().AsOrdered().Select(entry => entry.Part.Play(pulse, seconds).LevelTo(entry.Level));
        foreach (((_, _, double echo), Tape tape) in _parts.Zip(tapes))
        {
            all.Add(tape);
            echoing.Add(tape, echo);
        }
        return all.Add(new Room().Answer(echoing)).Lift(BrightHertz, Brightness);
    }
}
