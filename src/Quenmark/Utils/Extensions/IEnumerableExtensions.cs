namespace QuenMark.Utils;

public static class IEnumerableExtensions
{
    /// <summary>The elements in a random order, drawn one by one as they are asked for. Each walk has an order of its own.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source, Random random)
    {
        T[] left = source.ToArray();
        for (int last = left.Length - 1; last >= 0; last--)
        {
            int drawn = random.Next(last + 1);
            yield return left[drawn];
            left[drawn] = left[last];
        }
    }
}
