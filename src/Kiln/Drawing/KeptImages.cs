using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// The images of one piece of art, for the sizes in which it is shown. Those of all art share one budget: what nobody has
/// drawn for the longest time goes first, and is packed some time before that. Lock it while one of them is in use.
/// </summary>
internal sealed class KeptImages
{
    private const long Budget = 52 << 20;

    /// <summary>In a very large window a screen needs more than that: a few pictures as large as itself.</summary>
    private const int MostOfTheLargest = 10;

    /// <summary>How little of that the packed ones may take. It is enough for what the next levels show.</summary>
    private const int PackedPart = 6;

    /// <summary>Bytes. A smaller image is sooner painted than unpacked.</summary>
    private const long SmallestPacked = 64 << 10;

    private static readonly List<KeptImage> OfAll = [];
    private static long _now, _pictureBegan;

    private readonly List<KeptImage> _images = [];

    private static long MostBytes => Math.Max(Budget, MostOfTheLargest * OfAll.Select(static kept => kept.Bytes).DefaultIfEmpty().Max());

    /// <summary>The one that bears stretching best.</summary>
    public KeptImage? Largest => _images.MaxBy(static kept => kept.Scale * kept.Size.X);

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
        KeptImage added = new(this, size, scale, image);
        _images.Add(added);
        lock (OfAll)
        {
            added.DrawnAt = ++_now; // any earlier, others could become newer while this one waits, and it would go at once
            OfAll.Add(added);
            RemoveOldest(OfAll, MostBytes);
        }
        return added;
    }

    /// <summary>What is drawn from here on can be seen.</summary>
    public static void BeginPicture() => _pictureBegan = _now;

    /// <summary>Packs what the last picture did not show: it may be needed again, and to paint it takes longer.</summary>
    public static void TidyUp()
    {
        lock (OfAll)
        {
            foreach (KeptImage idle in OfAll.Where(static kept => !kept.IsPacked && kept.DrawnAt <= _pictureBegan).ToList())
            {
                TryUse(idle, idle.Bytes < SmallestPacked ? Remove : static image => image.Pack());
            }
            RemoveOldest(OfAll.Where(static kept => kept.IsPacked), MostBytes / PackedPart);
        }
    }

    private static void RemoveOldest(IEnumerable<KeptImage> kept, long most)
    {
        if (kept.Sum(static image => image.Bytes) <= most)
        {
            return;
        }
        long bytes = 0;
        foreach (KeptImage image in kept.OrderByDescending(static image => image.DrawnAt).ToList())
        {
            bytes += image.Bytes;
            if (bytes > most)
            {
                TryUse(image, Remove);
            }
        }
    }

    private static void Remove(KeptImage image)
    {
        image.Dispose();
        image.Owner._images.Remove(image);
        OfAll.Remove(image);
    }

    /// <summary>One that is in use on another thread stays as it is.</summary>
    private static void TryUse(KeptImage image, Action<KeptImage> use)
    {
        if (!Monitor.TryEnter(image.Owner))
        {
            return;
        }
        try
        {
            use(image);
        }
        finally
        {
            Monitor.Exit(image.Owner);
        }
    }
}

/// <summary>Art painted for one size, in pixels of one scale.</summary>
internal sealed class KeptImage(KeptImages owner, Vector2 size, float scale, SKImage image) : IDisposable
{
    private SKImage? _image = image;
    private PackedPixels? _packed;

    public KeptImages Owner { get; } = owner;

    public Vector2 Size { get; } = size;

    public float Scale { get; } = scale;

    public SKImage Image => _image ?? Unpack();

    public bool IsPacked => _packed is not null;

    public long Bytes => _packed?.Bytes ?? Image.Info.BytesSize64;

    /// <summary>Grows with every drawing of any image.</summary>
    public long DrawnAt { get; set; }

    /// <summary>Until somebody needs it.</summary>
    public void Pack()
    {
        _packed ??= new PackedPixels(Image);
        Dispose();
    }

    public SKImage Unpack()
    {
        _image ??= _packed!.Unpack();
        _packed = null;
        return _image;
    }

    public void Dispose()
    {
        _image?.Dispose();
        _image = null;
    }
}
