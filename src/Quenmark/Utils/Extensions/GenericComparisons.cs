namespace QuenMark.Utils;

public static class GenericComparisons
{
    /// <summary>Both bounds belong to the range.</summary>
    public static bool IsWithin<T>(this T value, T minimum, T maximum) where T : IComparable<T> =>
        value.CompareTo(minimum) >= 0 && value.CompareTo(maximum) <= 0;
}
