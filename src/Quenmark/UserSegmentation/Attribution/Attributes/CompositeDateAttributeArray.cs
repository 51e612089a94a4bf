namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>How often something happened in each period, and how much it brought in all.</summary>
public class CompositeDateAttributeArray(string key, bool fillEmpty, IAttributionTimeProvider? timeProvider = null)
    : AttributeDateArray<KeyValuePair<int, double>>(key, fillEmpty, timeProvider)
{
    public void Apply(int key, double value) => SetValue(new(GetValue().Key + key, GetValue().Value + value));

    public void ApplyKey(int key) => Apply(key, 0);

    public void ApplyValue(double value) => Apply(0, value);

    public override object Get() => AvgInternal();

    protected override double MinInternal() => Ratios.Min();

    protected override double MaxInternal() => Ratios.Max();

    protected override double SumInternal() => Values.Sum(static entry => entry.Value);

    protected override double CountInternal() => Values.Sum(static entry => (double)entry.Key);

    /// <summary>A period in which nothing happened says nothing; when none says anything, it is 0.</summary>
    private IEnumerable<double> Ratios => Values.Where(static entry => entry.Key != 0).Select(static entry => entry.Value / entry.Key).DefaultIfEmpty();
}
