namespace Norvale.RemoteConfig;

/// <summary>
/// A text of configuration: under a key of the game's texts, or written out for some languages, which then count first.
/// </summary>
public sealed class LocaleContainer
{
    public string? Key;
    public List<LocalizedStrings> Locales = [];
}
