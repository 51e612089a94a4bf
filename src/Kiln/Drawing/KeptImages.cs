using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// The images of one piece of art, for the sizes in which it is shown. Those of all art share one budget: what nobody has
/// drawn for the longest time goes first. Lock it while one of them is in use.
/// </summary>
internal sealed class KeptImages
{
    private const long Budget = 52 << 20;

    /// <summary>In a very large window a screen needs more than that: a few pictures as large as itself.</summary>
    private const int MostOfTheLargest = 10;

    private static readonly List<KeptImage> OfAll = [];
    private static long _now, _tidiedAt;

    private readonly List<KeptImage> _images = [];

    /// <summary>The one that bears stretching best.</summary>
    public KeptImage? Largest => _images.MaxBy(static kept => kept.Bytes);

    public KeptImage? Find(Vector2 size, float scale)
    {
        foreach (KeptImage kept in _images)
        {
            if (kept.Size == size && kept.Scale == scale)
            {
                kept.DrawnAt = ++_now; // two threads may get the same: no matter
                return kept;
            }
        }
        return null;
    }

    public KeptImage Add(Vector2 size, float scale, SKImage image)
    {
        KeptImage added = new(this, size, scale, image) { DrawnAt = ++_now };
        _images.Add(added);
        lock (OfAll)
        {
            OfAll.Add(added);
            long bytes = OfAll.Sum(static kept => kept.Bytes), most = Math.Max(Budget, MostOfTheLargest * OfAll.Max(static kept => kept.Bytes));
            if (bytes > most)
            {
                foreach (KeptImage oldest in OfAll.OrderBy(static kept => kept.DrawnAt).TakeWhile(kept => bytes > most && kept != added))
                {
                    bytes -= oldest.Owner.TryRemove(oldest) ? oldest.Bytes : 0;
                }
            }
        }
        return added;
    }

    /// <summary>Lets go of what nobody has drawn since the last time, but not of what was painted ahead and waits for its moment.</summary>
    public static void TidyUp()
    {
        lock (OfAll)
        {
            foreach (KeptImage old in OfAll.Where(static kept => kept.DrawnAt <= _tidiedAt && !kept.IsAwaited).ToList())
            {
                old.Owner.TryRemove(old);
            }
            _tidiedAt = _now;
        }
    }

    /// <summary>One that is in use on another thread stays.</summary>
    private bool TryRemove(KeptImage image)
    {
        if (!Monitor.TryEnter(this))
        {
            return false;
        }
        try
        {
            _images.Remove(image);
            image.Image.Dispose();
            return OfAll.Remove(image);
        }
        finally
        {
            Monitor.Exit(this);
        }
    }
}

/// <summary>Art painted for one size, in pixels of one scale.</summary>
internal sealed class KeptImage(KeptImages owner, Vector2 size, float scale, SKImage image)
{
    public KeptImages Owner { get; } = owner;

    public Vector2 Size { get; } = size;

    public float Scale { get; } = scale;

    public SKImage Image { get; } = image;

    public long Bytes { get; } = image.Info.BytesSize64;

    /// <summary>Painted ahead of time, and not shown since.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Grows with every drawing of any image.</summary>
    public long DrawnAt { get; set; }
}
