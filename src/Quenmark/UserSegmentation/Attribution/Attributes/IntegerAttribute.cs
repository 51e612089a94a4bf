/*
 * Keeps an int in the data service, with 0 as the default.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class IntegerAttribute(string key) : AttributeSingle<int>(key)
{
    /// <summary>
    /// Goes through SetValue, so each addition also reaches Write.
    /// </summary>
    public void Apply(int value) => SetValue(Value + value);

    protected override void Read() => Value = DataService.GetInt(ValueKey, 0);

    protected override void Write() => DataService.SetInt(ValueKey, Value);
}
