/*
 * Holds one language's texts by key, each wrapped when it is stored, so that a lookup parses
 * nothing. Init fills the table and SetKey replaces one entry. Both let Make choose between a
 * plain text and one with word forms, using the pattern that the language keeps among its own
 * texts.
 */
namespace Extensions.Localization;

/// <summary>The texts of one language.</summary>
public sealed class LanguageData(string name)
{
    public string Name { get; } = name;

    public Dictionary<string, BaseStringData> Values { get; private set; } = [];

    public bool Has(string key) => Values.ContainsKey(key);

    /// <summary>
    /// A missing key gives its own name as text: "menu" becomes "[menu]".
    /// </summary>
    public BaseStringData Get(string key) => Values.GetValueOrDefault(key) ?? new SimpleStringData(GetRaw(key));

    public string GetRaw(string key) => Values.GetValueOrDefault(key)?.GetValue() ?? $"[{key}]";

    /// <summary>Takes all texts of the language. One of them lists its patterns for choosing a word's form.</summary>
    public void Init(string casesSelectionPatternKey, IReadOnlyDictionary<string, string> texts)
    {
        string selectionPattern = texts.GetValueOrDefault(casesSelectionPatternKey, "");
        Values = texts.ToDictionary(pair => pair.Key, pair => Make(pair.Value, selectionPattern));
    }

    /// <summary>
    /// Rebuilds this entry only. A new text for the pattern key itself does not reach entries made
    /// earlier.
    /// </summary>
    public void SetKey(string casesSelectionPatternKey, string key, string text) =>
        Values[key] = Make(text, Values.GetValueOrDefault(casesSelectionPatternKey)?.GetValue() ?? "");

    /// <summary>
    /// Without a pattern even a tagged text stays simple, and its tags show as written.
    /// </summary>
    private static BaseStringData Make(string text, string selectionPattern) =>
        selectionPattern.Length > 0 && CaseStringData.HasCases(text) ? new CaseStringData(text, selectionPattern) : new SimpleStringData(text);
}
