namespace Norvale.Content.Sounds.Music;

/// <summary>The music as players feel it: every phrase hurries a little in its middle and lingers at its end; it grows, and lets go.</summary>
public sealed class Pulse
{
    private const double Lingering = 0.035, LastBreath = 0.07, Slowing = 0.3;

    /// <summary>The part of a phrase after which it is firmest, and the decibels that it grows until then.</summary>
    private const double Summit = 0.62, Growth = 5;

    private readonly double[] _moments;
    private readonly int _phrase;

    /// <param name="quarters">Quarter notes in a minute.</param>
    /// <param name="eighths">How long the music is.</param>
    /// <param name="phrase">Eighths in a phrase.</param>
    /// <param name="freedom">How much of this they allow themselves. The end always slows down.</param>
    public Pulse(double quarters, int eighths, int phrase, double freedom)
    {
        _phrase = phrase;
        _moments = new double[eighths + 1];
        for (int i = 0; i < eighths; i++)
        {
            double part = (i % phrase + 0.5) / phrase, ending = Math.Max(0, 1 - (eighths - i) / (double)phrase);
            double slower = freedom * (Lingering * Math.Pow(2 * part - 1, 2) + (part > 0.9 ? LastBreath : 0)) + Slowing * ending * ending;
            _moments[i + 1] = _moments[i] + 30 / quarters * (1 + slower);
        }
    }

    public double Seconds => _moments[^1];

    /// <summary>When an eighth, or a part of one, comes.</summary>
    public double At(double eighth)
    {
        int whole = Math.Clamp((int)eighth, 0, _moments.Length - 2);
        return _moments[whole] + (eighth - whole) * (_moments[whole + 1] - _moments[whole]);
    }

    /// <summary>How firmly an eighth, or a part of one, is played.</summary>
    public double Firmness(double eighth)
    {
        double part = eighth % _phrase / _phrase, way = part < Summit ? part / Summit : (1 - part) / (1 - Summit);
        return Math.Pow(10, -Growth / 40 * Math.Cos(Math.PI * way));
    }
}
