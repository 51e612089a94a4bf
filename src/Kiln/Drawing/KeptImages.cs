using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>The images of one picture, for the sizes in which it rests. Lock it while one of them is in use.</summary>
internal sealed class KeptImages
{
    private const int Most = 24;
    private const int MostBytes = 16 << 20;

    private static int _windowSizes;

    private readonly List<KeptImage> _images = [];

    /// <summary>The one that bears stretching best.</summary>
    public KeptImage? Largest => _images.MaxBy(static kept => kept.Size.X * kept.Size.Y * kept.Scale * kept.Scale);

    /// <summary>From now on images are wanted in other sizes; those that nobody asks for any more may go.</summary>
    public static void OnWindowResized() => Interlocked.Increment(ref _windowSizes);

    public KeptImage? Find(Vector2 size, float scale)
    {
        for (int i = _images.Count - 1; i >= 0; i--)
        {
            KeptImage kept = _images[i];
            if (kept.Size != size || kept.Scale != scale)
            {
                continue;
            }
            (kept.UsedAt, kept.DrawnAt) = (_windowSizes, LargeImages.Now);
            if (i < _images.Count - 1)
            {
                // What is used moves towards the end, away from the trimming.
                (_images[i], _images[i + 1]) = (_images[i + 1], kept);
            }
            return kept;
        }
        return null;
    }

    public KeptImage Add(Vector2 size, float scale, SKImage image)
    {
        KeptImage kept = new(size, scale, image) { UsedAt = _windowSizes };
        _images.Add(kept);
        long bytes = _images.Sum(static kept => kept.Bytes);
        for (int i = 0; i < _images.Count - 1;)
        {
            if (_images.Count > Most || bytes > MostBytes || IsOutdated(_images[i]))
            {
                bytes -= _images[i].Bytes;
                Remove(_images[i]);
            }
            else
            {
                i++;
            }
        }
        LargeImages.Add(this, kept);
        return kept;

        // Other windows may have changed, too: what has the scale of the new one is still wanted.
        bool IsOutdated(KeptImage old) => old.Scale != scale && old.UsedAt < _windowSizes - 1;
    }

    /// <summary>For the common limit, whoever's picture has reached it. An image in use on another thread stays.</summary>
    public void TryRemove(KeptImage image)
    {
        if (!Monitor.TryEnter(this))
        {
            return;
        }
        try
        {
            Remove(image);
        }
        finally
        {
            Monitor.Exit(this);
        }
    }

    private void Remove(KeptImage image)
    {
        if (_images.Remove(image))
        {
            LargeImages.Remove(image);
            image.Image.Dispose();
        }
    }
}
