using Kiln;

namespace QuenMark.Utils.KilnData;

/// <summary>A draw in which each entry wins as often as its weight says.</summary>
public sealed class WeightRangeList<T>
{
    private readonly List<Range<T>> _rangeList = [];
    private int _weightSum;

    public int Count => _rangeList.Count;

    public bool IsEmpty => Count == 0;

    /// <summary>What weighs less than 1 has no chance, so it is left out.</summary>
    public void Add(int weight, T value)
    {
        if (weight >= 1)
        {
            _rangeList.Add(new Range<T>(weight, value));
            _weightSum += weight;
        }
    }

    public T? Evaluate(bool removeSelected) => Evaluate((float)Host.Current.Random.NextDouble(), removeSelected);

    /// <summary>The entry at a part of all weights, from 0 to 1. An empty list has none.</summary>
    public T? Evaluate(float randomValue, bool removeSelected)
    {
        int target = Math.Min((int)(_weightSum * randomValue), _weightSum - 1);
        int reached = 0;
        for (int i = 0; i < _rangeList.Count; i++)
        {
            Range<T> entry = _rangeList[i];
            reached += entry.Weight;
            if (reached > target)
            {
                if (removeSelected)
                {
                    _rangeList.RemoveAt(i);
                    _weightSum -= entry.Weight;
                }
                return entry.StoredValue;
            }
        }
        return default;
    }
}
