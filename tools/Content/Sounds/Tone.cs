namespace Norvale.Content.Sounds;

/// <summary>One note as it is played.</summary>
/// <param name="Start">In seconds.</param>
/// <param name="Pitch">In half tones; 69 is the A of 440 Hz.</param>
/// <param name="Seconds">How long it is held.</param>
/// <param name="Strength">1 is a firm touch.</param>
public readonly record struct Tone(double Start, double Pitch, double Seconds, double Strength = 1)
{
    public double Hertz => 440 * Math.Pow(2, (Pitch - 69) / 12);
}
