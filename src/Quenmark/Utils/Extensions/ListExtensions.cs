using Kiln;

namespace QuenMark.Utils;

public static class ListExtensions
{
    /// <summary>Shuffles in place. The moment decides on the order, so lists shuffled in the same frame go the same way.</summary>
    public static void ShuffleRandom<T>(this IList<T> list)
    {
        Random random = new(Host.Current.Clock.LocalNow.Millisecond);
        for (int index = list.Count - 1; index > 0; index--)
        {
            int other = random.Next(index + 1);
            (list[index], list[other]) = (list[other], list[index]);
        }
    }

    public static List<T> ConvertToEnum<T>(this IEnumerable<string> names) where T : struct, Enum => names.Select(Enum.Parse<T>).ToList();

    public static List<T> TryConvertToEnum<T>(this IEnumerable<string> names, T defaultValue) where T : struct, Enum =>
        names.Select(name => Enum.TryParse(name, out T value) ? value : defaultValue).ToList();

    public static List<string> ConvertToString<T>(this IEnumerable<T> values) where T : struct, Enum =>
        values.Select(EnumExtensions<T>.ToString).ToList();

    /// <summary>Adds up the amounts of each kind, and hands the sums over in the order in which the kinds first appear.</summary>
    public static void ForeachCollapsedItemSum<TItem, TKey>(
        this IEnumerable<TItem> items, Func<TItem, TKey> key, Func<TItem, int> amount, Action<TKey, int>? handler)
    {
        foreach (IGrouping<TKey, TItem> group in items.GroupBy(key))
        {
            int sum = group.Sum(amount);
            handler?.Invoke(group.Key, sum);
        }
    }
}
