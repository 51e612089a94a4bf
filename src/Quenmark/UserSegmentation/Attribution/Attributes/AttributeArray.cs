/*
 * Keeps a list of values in memory and in the data service under one key. Initialize loads it
 * through Read, and SetValue changes the first entry and writes the whole list again. The public
 * computations box what the abstract methods return, so a subclass only defines the arithmetic for
 * its own T.
 */
using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>A value for each of the latest periods; the first is the current one.</summary>
public abstract class AttributeArray<T>(string key) : AttributeBase(key), IAttributeObject where T : struct
{
    /// <summary>
    /// Read puts one default entry in place of a missing or empty list, because GetValue and
    /// SetValue use index 0 unchecked.
    /// </summary>
    protected List<T> Values { get; set; } = DefaultList();

    public override void Initialize(IDataService dataService)
    {
        // Must come first: Read uses DataService, which throws until the base has stored it.
        base.Initialize(dataService);
        Read();
    }

    public T GetValue() => Values[0];

    public virtual void SetValue(T value)
    {
        Values[0] = value;
        Write();
    }

    /// <summary>The newest entries, or all when there are fewer or the number means nothing.</summary>
    public List<T> GetList(int count) => count > 0 && count < Values.Count ? Values[..count] : Values;

    public virtual object Get() => SumInternal();

    public object Min() => MinInternal();

    public object Max() => MaxInternal();

    public object Avg() => AvgInternal();

    public object Sum() => SumInternal();

    public object Count() => CountInternal();

    public IAttributeObject Clamp(int count)
    {
        // The shallow copy gets the shorter list and this attribute keeps its own. Both share one
        // ValueKey, so the copy is for reading: a SetValue on it would store the short list.
        var copy = (AttributeArray<T>)MemberwiseClone();
        copy.Values = GetList(count);
        return copy;
    }

    protected static List<T> DefaultList() => [default];

    protected virtual void Read() => Values = DataService.GetObject(ValueKey, DefaultList()) is { Count: > 0 } values ? values : DefaultList();

    protected virtual void Write() => DataService.SetObject(ValueKey, Values);

    protected abstract double MinInternal();

    protected abstract double MaxInternal();

    protected abstract double SumInternal();

    protected abstract double CountInternal();

    /// <summary>
    /// A count of 0 gives 0, where the division would give NaN or infinity.
    /// </summary>
    protected double AvgInternal() => CountInternal() is var count and not 0 ? SumInternal() / count : 0;
}
