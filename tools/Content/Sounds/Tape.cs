using Kiln;

namespace Norvale.Content.Sounds;

/// <summary>Sound in the making: two channels of a set length. What would lie past the end is lost.</summary>
public sealed class Tape(double seconds)
{
    public const int Rate = Clip.SampleRate;

    public float[] Left { get; private set; } = new float[At(seconds)];

    public float[] Right { get; private set; } = new float[At(seconds)];

    public int Length => Left.Length;

    /// <summary>A clip as the game plays it.</summary>
    public static Tape Of(Clip clip)
    {
        Tape tape = new(clip.Seconds);
        float[] samples = new float[2 * clip.Length];
        clip.Read(0, samples);
        for (int i = 0; i < clip.Length; i++)
        {
            (tape.Left[i], tape.Right[i]) = (samples[2 * i], samples[2 * i + 1]);
        }
        return tape;
    }

    /// <summary>The sample at a moment.</summary>
    public static int At(double seconds) => (int)Math.Round(seconds * Rate);

    public Tape Add(Tape other, double gain = 1)
    {
        for (int i = 0; i < Math.Min(Length, other.Length); i++)
        {
            Left[i] += (float)(other.Left[i] * gain);
            Right[i] += (float)(other.Right[i] * gain);
        }
        return this;
    }

    public Tape Amplify(double gain)
    {
        foreach (float[] channel in new[] { Left, Right })
        {
            foreach (ref float sample in channel.AsSpan())
            {
                sample = (float)(sample * gain);
            }
        }
        return this;
    }

    /// <summary>Makes music as loud as this, in decibels.</summary>
    public Tape LevelTo(double decibels) => Amplify(Math.Pow(10, (decibels - Loudness.Of(this)) / 20));

    /// <summary>Makes what lies above a pitch brighter, by this many decibels in the end, without an edge that one would hear.</summary>
    public Tape Lift(double hertz, double decibels)
    {
        double share = 1 - Math.Exp(-Math.Tau * hertz / Rate), gain = Math.Pow(10, decibels / 20) - 1;
        foreach (float[] channel in new[] { Left, Right })
        {
            double low = 0;
            foreach (ref float sample in channel.AsSpan())
            {
                low += (sample - low) * share;
                sample += (float)(gain * (sample - low));
            }
        }
        return this;
    }

    /// <summary>What lies past this length sounds over the beginning: the sound can follow itself without a seam.</summary>
    public Tape Loop(double seconds)
    {
        (Left, Right) = (Fold(Left), Fold(Right));
        return this;

        float[] Fold(float[] channel)
        {
            float[] loop = new float[At(seconds)];
            for (int i = 0; i < channel.Length; i++)
            {
                loop[i % loop.Length] += channel[i];
            }
            return loop;
        }
    }

    /// <summary>Lets a loop begin where both channels are still: then its first start does not click.</summary>
    public Tape BeginAtRest()
    {
        int rest = Enumerable.Range(0, Length).MinBy(i => Math.Abs(Left[i]) + Math.Abs(Right[i]));
        (Left, Right) = ([.. Left[rest..], .. Left[..rest]], [.. Right[rest..], .. Right[..rest]]);
        return this;
    }

    /// <summary>Cuts the end where the rest can hardly be heard.</summary>
    public Tape EndSoftly(double seconds)
    {
        float audible = 0.008f * Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));
        int end = 1 + Math.Max(Array.FindLastIndex(Left, sample => Math.Abs(sample) > audible), Array.FindLastIndex(Right, sample => Math.Abs(sample) > audible));
        (Left, Right) = (Left[..end], Right[..end]);
        int fade = Math.Min(end, At(seconds));
        for (int i = 0; i < fade; i++)
        {
            float level = (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / fade));
            Left[^(i + 1)] *= level;
            Right[^(i + 1)] *= level;
        }
        return this;
    }

    /// <summary>Stillness after the end.</summary>
    public Tape Rest(double seconds)
    {
        (Left, Right) = ([.. Left, .. new float[At(seconds)]], [.. Right, .. new float[At(seconds)]]);
        return this;
    }

    /// <summary>Both channels in one.</summary>
    public float[] Mix() => [.. Left.Zip(Right, static (left, right) => (left + right) / 2)];

    /// <summary>Left and right in turns.</summary>
    public float[] Interleave()
    {
        float[] samples = new float[2 * Length];
        for (int i = 0; i < Length; i++)
        {
            (samples[2 * i], samples[2 * i + 1]) = (Left[i], Right[i]);
        }
        return samples;
    }
}
