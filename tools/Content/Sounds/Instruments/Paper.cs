namespace Norvale.Content.Sounds.Instruments;

/// <summary>A sheet that moves: it crackles in countless small folds, few of them loud.</summary>
public sealed class Paper : Instrument
{
    private const double FoldsInSecond = 260;

    /// <summary>The part of its time after which it moves fastest.</summary>
    public double Peak { get; init; } = 0.4;

    public override void Play(Tape tape, Tone tone)
    {
        Swell speed = new(tone.Seconds * Peak, 0, tone.Seconds * (1 - Peak));
        for (double at = 0; at < tone.Seconds; at -= Math.Log(1 - Chance.NextDouble()) / FoldsInSecond)
        {
            double size = Math.Pow(Chance.NextDouble(), 3);
            double hertz = tone.Hertz * Math.Pow(2, 1.5 * Chance.NextDouble() - size);
            Touch(tape, tone.Start + at, hertz, 0.006 + 0.02 * size, tone.Strength * speed.At(at) * (0.1 + size));
        }
    }
}
