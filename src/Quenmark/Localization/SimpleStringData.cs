namespace Extensions.Localization;

public sealed class SimpleStringData(string value) : BaseStringData(value)
{
    /// <summary>Without arguments nothing is formatted, so a text may hold braces.</summary>
    public override string GetView(params object[]? args) => args is { Length: > 0 } ? string.Format(GetValue(), args) : GetValue();
}
