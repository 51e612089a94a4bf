using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>
/// A text of configuration: under a key of the game's texts, or written out for some languages, which then count first.
/// </summary>
public sealed class LocaleContainer
{
    public string? Key;
    public List<LocalizedStrings> Locales = [];
}

/// <summary>A text in one language.</summary>
public sealed class LocalizedStrings
{
    /// <summary>Its code, like "pt-br".</summary>
    [Required] public string Language = "";

    [Required] public string Value = "";
}
