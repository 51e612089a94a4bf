namespace Norvale.RemoteConfig;

/// <summary>Settings by language code. An entry under "*" serves every language that has none of its own.</summary>
public static class LanguageMap
{
    public const string AnyLanguage = "*";

    public static T? ForLanguage<T>(this Dictionary<string, T> map, string languageCode) where T : class =>
        map.GetValueOrDefault(languageCode) ?? map.GetValueOrDefault(AnyLanguage);
}
