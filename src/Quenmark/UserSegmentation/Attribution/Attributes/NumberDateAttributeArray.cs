/*
 * Supplies the arithmetic for dated lists of any number type, with each result converted to
 * double.
 */
using System.Numerics;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

public abstract class NumberDateAttributeArray<T>(string key, bool fillEmpty, IAttributionTimeProvider? timeProvider)
    : AttributeDateArray<T>(key, fillEmpty, timeProvider) where T : struct, INumber<T>
{
    public void Apply(T value) => SetValue(GetValue() + value);

    protected override double MinInternal() => double.CreateChecked(Values.Min());

    protected override double MaxInternal() => double.CreateChecked(Values.Max());

    protected override double SumInternal() => Values.Sum(double.CreateChecked);

    /// <summary>
    /// Periods filled in with 0 count too and lower the average: 4, 0 and 2 give a count of 3 and
    /// an average of 2.
    /// </summary>
    protected override double CountInternal() => Values.Count;
}
