/*
 * Forwards both directions of the code conversion to `GameLanguageMap`, where a code without an
 * entry comes back unchanged.
 */
namespace Norvale.Services.Localization;

/// <summary>Short for <see cref="GameLanguageMap"/>.</summary>
public static class GLM
{
    public static string ToGameCode(string languageCode) => GameLanguageMap.ToGameCode(languageCode);

    public static string ToOriginalCode(string gameLanguageCode) => GameLanguageMap.ToOriginalCode(gameLanguageCode);
}
