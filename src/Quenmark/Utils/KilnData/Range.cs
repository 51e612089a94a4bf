namespace QuenMark.Utils.KilnData;

/// <summary>One entry of a <see cref="WeightRangeList{T}"/>.</summary>
public readonly record struct Range<T>(int Weight, T StoredValue);
