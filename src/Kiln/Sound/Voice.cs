namespace Kiln;

/// <summary>
/// One playing of a clip, from its start to its last trace. So a source can start over while what it played before fades
/// away. The mixer's lock is held whenever it changes.
/// </summary>
internal sealed class Voice(SoundSource source, Clip clip, int position)
{
    /// <summary>How much nearer the heard volume comes to the wanted one with each sample: within a hundredth of a second. A step would click.</summary>
    public const float Smoothing = 0.002f;

    private const float Inaudible = 1e-4f;

    private float _volume = position > 0 ? 0 : source.HeardVolume;
    private bool _isHeard;

    public int Position { get; private set; } = position;

    /// <summary>It was stopped, and fades away. Started over before anybody heard it, it would only make the beginning louder.</summary>
    public bool IsLeaving
    {
        get;
        set
        {
            field = value;
            IsOver |= value && !_isHeard;
        }
    }

    public bool IsOver { get; set; } = position >= clip.Length;

    /// <summary>Adds its next samples.</summary>
    public void MixInto(Span<float> target, Span<float> buffer)
    {
        _isHeard = true;
        float wanted = IsLeaving ? 0 : source.HeardVolume;
        while (Count(target.Length / 2) is > 0 and var count)
        {
            Span<float> read = buffer[..(2 * count)];
            clip.Read(Position, read);
            for (int i = 0; i < read.Length; i += 2)
            {
                _volume += (wanted - _volume) * Smoothing;
                target[i] += read[i] * _volume;
                target[i + 1] += read[i + 1] * _volume;
            }
            Advance(count);
            target = target[read.Length..];
        }
        IsOver |= IsLeaving && _volume < Inaudible;
    }

    /// <summary>Moves on as if this many samples had been played.</summary>
    public void Skip(int samples)
    {
        while (Count(samples) is > 0 and var count)
        {
            Advance(count);
            samples -= count;
        }
        _volume = source.HeardVolume;
        IsOver |= IsLeaving;
    }

    /// <summary>How many of these come in one piece.</summary>
    private int Count(int wanted) => IsOver ? 0 : Math.Min(wanted, clip.Length - Position);

    /// <summary>At its end it begins again, or is over.</summary>
    private void Advance(int samples)
    {
        Position += samples;
        if (Position == clip.Length)
        {
            (Position, IsOver) = (0, !source.Loops);
        }
    }
}
