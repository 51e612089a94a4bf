/*
 * Keeps a text in the data service, with the empty text as the default.
 */
namespace Quenmark.UserSegmentation.Attribution.Attributes;

public class StringAttribute(string key) : AttributeSingle<string>(key)
{
    /// <summary>Without blanks, because conditions are compared without theirs.</summary>
    public override string GetValue() => (Value ?? "").Replace(" ", "");

    protected override void Read() => Value = DataService.GetString(ValueKey, "");

    /// <summary>
    /// Stores the text with its blanks, which only GetValue removes.
    /// </summary>
    protected override void Write() => DataService.SetString(ValueKey, Value ?? "");
}
