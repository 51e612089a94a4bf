using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A text in one language.</summary>
public sealed class LocalizedStrings
{
    /// <summary>Its code, like "pt-br".</summary>
    [Required] public string Language = "";

    [Required] public string Value = "";
}
