namespace Extensions.Localization;

/// <summary>A language that the game could speak.</summary>
/// <param name="load">Reads its texts; called once, when they are first needed.</param>
public sealed class LanguageSource(Language lang, Func<LanguageData> load)
{
    /// <summary>Whether the player may choose it.</summary>
    public bool Use { get; init; } = true;

    public Language Lang { get; } = lang;

    public LanguageData Language => field ??= load();
}
