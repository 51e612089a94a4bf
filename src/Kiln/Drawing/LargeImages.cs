namespace Kiln;

/// <summary>
/// The large images that all art keeps together. Each landscape of a journey keeps its own, so without a common limit a long
/// evening would fill the memory.
/// </summary>
internal static class LargeImages
{
    /// <summary>Smaller ones are not worth the counting.</summary>
    private const long LeastBytes = 256 << 10;

    private const long MostBytes = 48 << 20;

    /// <summary>In a very large window a screen needs more than that: a few pictures as large as itself.</summary>
    private const int MostOfTheLargest = 10;

    private static readonly List<(KeptImages Owner, KeptImage Image)> Kept = [];
    private static long _clock;

    /// <summary>Grows with every drawing, so that it tells which image was drawn longest ago.</summary>
    public static long Now => ++_clock; // two threads may get the same: no matter

    /// <summary>Lets go of those that nobody has drawn for the longest time.</summary>
    public static void Add(KeptImages owner, KeptImage image)
    {
        if (image.Bytes < LeastBytes)
        {
            return;
        }
        List<(KeptImages Owner, KeptImage Image)> leaving = [];
        lock (Kept)
        {
            Kept.Add((owner, image));
            long bytes = Kept.Sum(static kept => kept.Image.Bytes);
            long most = Math.Max(MostBytes, MostOfTheLargest * Kept.Max(static kept => kept.Image.Bytes));
            foreach (var kept in Kept.OrderBy(static kept => kept.Image.DrawnAt).TakeWhile(kept => bytes > most && kept.Image != image))
            {
                bytes -= kept.Image.Bytes;
                leaving.Add(kept);
            }
        }
        foreach ((KeptImages from, KeptImage old) in leaving)
        {
            from.TryRemove(old);
        }
    }

    public static void Remove(KeptImage image)
    {
        if (image.Bytes >= LeastBytes)
        {
            lock (Kept)
            {
                Kept.RemoveAll(kept => kept.Image == image);
            }
        }
    }
}
