namespace Norvale.Content.Sounds.Instruments;

/// <summary>Noise around one pitch, which may wander: breath, wind, the touch of a finger.</summary>
/// <param name="chance">Where the noise comes from.</param>
/// <param name="width">How far it spreads: 0.1 whistles, 2 is open.</param>
public sealed class Noise(Random chance, double width)
{
    private double _low, _band, _secondLow, _secondBand;

    /// <summary>The next sample, about as strong at every pitch.</summary>
    public double Next(double hertz)
    {
        double step = 2 * Math.Sin(Math.PI * Math.Min(hertz, Tape.Rate / 7.0) / Tape.Rate);
        double first = Pass((2 * chance.NextDouble() - 1) * Math.Sqrt(width / step), step, ref _low, ref _band);
        return width * Pass(first, step, ref _secondLow, ref _secondBand);
    }

    private double Pass(double sample, double step, ref double low, ref double band)
    {
        low += step * band;
        band += step * (sample - low - width * band);
        return band;
    }
}
