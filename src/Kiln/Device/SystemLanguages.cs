/*
 * Turns a language tag into one of a fixed set of languages. Of looks the tag up in a table and,
 * on a miss, cuts it at its last hyphen and tries again, so regions and scripts need an entry only
 * where they change the answer. The table is filled once and only read afterwards.
 */
namespace Kiln;

internal static class SystemLanguages
{
    /// <summary>
    /// Case does not matter, so zh-Hant finds zh-hant. Several tags may share a language: bs, hr
    /// and sr all give SerboCroatian. Plain zh means simplified, so each traditional script or
    /// region needs its own entry.
    /// </summary>
    private static readonly Dictionary<string, SystemLanguage> ByTag = new(StringComparer.OrdinalIgnoreCase)
    {
        ["af"] = SystemLanguage.Afrikaans,
        ["ar"] = SystemLanguage.Arabic,
        ["be"] = SystemLanguage.Belarusian,
        ["bg"] = SystemLanguage.Bulgarian,
        ["bs"] = SystemLanguage.SerboCroatian,
        ["ca"] = SystemLanguage.Catalan,
        ["cs"] = SystemLanguage.Czech,
        ["da"] = SystemLanguage.Danish,
        ["de"] = SystemLanguage.German,
        ["el"] = SystemLanguage.Greek,
        ["en"] = SystemLanguage.English,
        ["es"] = SystemLanguage.Spanish,
        ["et"] = SystemLanguage.Estonian,
        ["eu"] = SystemLanguage.Basque,
        ["fi"] = SystemLanguage.Finnish,
        ["fo"] = SystemLanguage.Faroese,
        ["fr"] = SystemLanguage.French,
        ["he"] = SystemLanguage.Hebrew,
        ["hr"] = SystemLanguage.SerboCroatian,
        ["hu"] = SystemLanguage.Hungarian,
        ["id"] = SystemLanguage.Indonesian,
        ["is"] = SystemLanguage.Icelandic,
        ["it"] = SystemLanguage.Italian,
        ["ja"] = SystemLanguage.Japanese,
        ["ko"] = SystemLanguage.Korean,
        ["lt"] = SystemLanguage.Lithuanian,
        ["lv"] = SystemLanguage.Latvian,
        ["nb"] = SystemLanguage.Norwegian,
        ["nl"] = SystemLanguage.Dutch,
        ["nn"] = SystemLanguage.Norwegian,
        ["no"] = SystemLanguage.Norwegian,
        ["pl"] = SystemLanguage.Polish,
        ["pt"] = SystemLanguage.Portuguese,
        ["ro"] = SystemLanguage.Romanian,
        ["ru"] = SystemLanguage.Russian,
        ["sk"] = SystemLanguage.Slovak,
        ["sl"] = SystemLanguage.Slovenian,
        ["sr"] = SystemLanguage.SerboCroatian,
        ["sv"] = SystemLanguage.Swedish,
        ["th"] = SystemLanguage.Thai,
        ["tr"] = SystemLanguage.Turkish,
        ["uk"] = SystemLanguage.Ukrainian,
        ["vi"] = SystemLanguage.Vietnamese,
        ["zh"] = SystemLanguage.ChineseSimplified,
        ["zh-hant"] = SystemLanguage.ChineseTraditional,
        ["zh-hk"] = SystemLanguage.ChineseTraditional,
        ["zh-mo"] = SystemLanguage.ChineseTraditional,
        ["zh-tw"] = SystemLanguage.ChineseTraditional,
    };

    /// <summary>Takes a whole tag like <c>zh-Hant-HK</c>: the longest beginning that is known decides.</summary>
    public static SystemLanguage Of(string tag)
    {
        // For zh-Hant-HK, end goes from 10 to 7, where zh-Hant is found before plain zh could
        // answer. Searching from end - 1 skips the hyphen just cut at, so the loop moves on. No
        // hyphen gives -1 and ends it.
        for (int end = tag.Length; end > 0; end = tag.LastIndexOf('-', end - 1))
        {
            if (ByTag.TryGetValue(tag[..end], out SystemLanguage language))
            {
                return language;
            }
        }
        // Reached for an empty tag too. It must be named, since a failed lookup leaves language at
        // zero, which is Afrikaans.
        return SystemLanguage.Unknown;
    }
}

/// <summary>The languages that a system can be set to, as far as games tell them apart.</summary>
public enum SystemLanguage
{
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    /// <summary>
    /// No tag in the table leads here; Chinese tags give one of the two scripts below.
    /// </summary>
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    /// <summary>
    /// Last, not zero: an unset SystemLanguage does not read as Unknown.
    /// </summary>
    Unknown,
}
