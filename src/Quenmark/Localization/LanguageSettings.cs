namespace Extensions.Localization;

public sealed class LanguageSettings
{
    public required IReadOnlyList<LanguageSource> LanguageItems { get; init; }

    /// <summary>Warns of texts that are there but empty.</summary>
    public bool LogIfValueIsNull { get; init; } = true;

    public Language DefaultLang { get; init; } = Language.English;

    /// <summary>Those in use. Every question about languages looks at them only.</summary>
    public IEnumerable<LanguageSource> Languages => LanguageItems.Where(static item => item.Use);

    /// <summary>Those of the first language, for whoever edits texts.</summary>
    public List<string> GetKeys() => [.. LanguageItems[0].Language.Values.Keys];
}
