/*
 * Keeps a double in the data service, with 0 as the default.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class DoubleAttribute(string key) : AttributeSingle<double>(key)
{
    /// <summary>
    /// Goes through SetValue, so each addition is stored at once.
    /// </summary>
    public void Apply(double value) => SetValue(Value + value);

    protected override void Read() => Value = DataService.GetDouble(ValueKey, 0);

    protected override void Write() => DataService.SetDouble(ValueKey, Value);
}
