/*
 * Keeps a bool in the data service under ValueKey, with false as the default.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class BooleanAttribute(string key) : AttributeSingle<bool>(key)
{
    protected override void Read() => Value = DataService.GetBool(ValueKey, false);

    protected override void Write() => DataService.SetBool(ValueKey, Value);
}
