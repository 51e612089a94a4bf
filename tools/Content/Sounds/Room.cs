namespace Norvale.Content.Sounds;

/// <summary>A room that answers softly. Sound goes sixteen ways through it, and each end feeds them all again.</summary>
public sealed class Room
{
    /// <summary>In samples, without common divisors: no tone rings longer than others.</summary>
    private static readonly int[] Lengths = [1559, 1801, 2069, 2333, 2609, 2857, 3121, 3391, 3659, 3929, 4201, 4463, 4733, 5003, 5273, 5521];

    /// <summary>How long a sound takes to fall by 60 decibels.</summary>
    public double Seconds { get; init; } = 2.4;

    /// <summary>1 is a small hall.</summary>
    public double Size { get; init; } = 1;

    /// <summary>Only the answer, without what was played.</summary>
    public Tape Answer(Tape dry)
    {
        Tape wet = new((double)dry.Length / Tape.Rate);
        Way[] ways = [.. Lengths.Select((length, i) => new Way(length * Size, Seconds, i))];
        Entrance left = new(), right = new();
        for (int i = 0, heard = -Tape.At(0.015 * Size); i < wet.Length; i++, heard++)
        {
            double leftInput = left.Next(heard < 0 ? 0 : dry.Left[heard]), rightInput = right.Next(heard < 0 ? 0 : dry.Right[heard]);
            double all = 0, leftSum = 0, rightSum = 0;
            for (int way = 0; way < ways.Length; way += 2)
            {
                double one = ways[way].Listen(), other = ways[way + 1].Listen(), sign = way % 4 - 1;
                all += one + other;
                leftSum += sign * one;
                rightSum += sign * other;
            }
            for (int way = 0; way < ways.Length; way += 2)
            {
                ways[way].Speak(leftInput - all * 2 / ways.Length);
                ways[way + 1].Speak(rightInput - all * 2 / ways.Length);
            }
            (wet.Left[i], wet.Right[i]) = ((float)leftSum, (float)rightSum);
        }
        return wet;
    }

    /// <summary>One way through the room. Its length drifts a little, as warm air does, so that nothing rings like metal.</summary>
    private sealed class Way(double length, double seconds, int number)
    {
        private const double Drift = 9, DriftSeconds = 3, Dullness = 0.25;

        private readonly double[] _memory = new double[(int)(length + 2 * Drift)];
        private readonly double _gain = Math.Pow(10, -3 * length / (seconds * Tape.Rate));
        private double _heard;
        private int _at;

        public double Listen()
        {
            double ago = length + Drift * Math.Sin(number + Math.Tau * _at / (Tape.Rate * (DriftSeconds + 0.37 * number)));
            int whole = (int)ago;
            double next = Ago(whole), before = Ago(whole + 1);
            double sample = next + (ago - whole) * (before - next);
            return _heard += (sample * _gain - _heard) * (1 - Dullness);
        }

        public void Speak(double sample)
        {
            _memory[_at % _memory.Length] = sample + _heard;
            _at++;
        }

        private double Ago(int samples) => _at < samples ? 0 : _memory[(_at - samples) % _memory.Length];
    }

    /// <summary>Smears a stroke over some hundredths of a second, or one would hear each wall, and leaves rumbling outside.</summary>
    private sealed class Entrance
    {
        private const double Spread = 0.62, Rumble = 0.02;

        private readonly double[][] _memories = [new double[241], new double[347], new double[503], new double[719]];
        private double _low;
        private int _at;

        public double Next(double sample)
        {
            _low += (sample - _low) * Rumble;
            sample = 0.3 * (sample - _low);
            foreach (double[] memory in _memories)
            {
                double before = memory[_at % memory.Length], next = sample + Spread * before;
                memory[_at % memory.Length] = next;
                sample = before - Spread * next;
            }
            _at++;
            return sample;
        }
    }
}
