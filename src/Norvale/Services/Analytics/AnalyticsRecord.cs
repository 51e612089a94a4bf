using System.Collections;
using System.Globalization;

namespace Norvale.Services.Analytics;

/// <summary>One call that a provider heard.</summary>
/// <param name="Value">What came with the name: null, one value, or a map.</param>
public readonly record struct AnalyticsRecord(AnalyticsRecordKind Kind, string Name, object? Value)
{
    public override string ToString() => Value is null ? Name : $"{Name} {Describe(Value)}";

    private static string Describe(object? value) => value switch
    {
        null => "none",
        string text => text,
        Dictionary<string, object?> map => $"{{{string.Join(", ", map.Select(static entry => $"{entry.Key}: {Describe(entry.Value)}"))}}}",
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Describe))}]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };
}

public enum AnalyticsRecordKind
{
    Event,

    /// <summary>For the maker's own collector alone.</summary>
    BiEvent,
    Property,
    PropertyCounter,
    ProgressionStart,
    ProgressionComplete,
    Purchase,
}
