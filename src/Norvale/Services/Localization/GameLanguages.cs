/*
 * Builds the language settings with which `ClassInitializerByReflection` starts the localization.
 * `Find` makes one source for each entry of `All`, in that order, and decides from the packaged
 * files whether it may be used; `Load` reads the texts only when the source calls for them.
 */
using Extensions.Localization;
using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Localization;

/// <summary>The languages that the game speaks. Each is offered as soon as its texts, its levels and its dictionary are packaged.</summary>
public static class GameLanguages
{
    private const string TextsFolder = "Localization";

    private static readonly Language[] All =
    [
        Language.English,
        Language.German,
        Language.French,
        Language.Spanish,
        Language.Italian,
        Language.PortuguesePortugal,
        Language.PortugueseBrazil,
        Language.Russian,
    ];

    private static readonly HostLocal<LanguageSettings> Loaded = new(static () => new LanguageSettings { LanguageItems = [.. All.Select(Find)] });

    public static LanguageSettings Settings => Loaded.Value;

    private static LanguageSource Find(Language language)
    {
        string code = LanguageHelper.GetLanguageCode(language);
        PackagedFiles files = Host.Current.Packaged;
        // All three must be there: German with texts and levels but no `words_list` stays in the
        // list with `Use` false.
        bool isComplete = files.Find($"{TextsFolder}/{code}", ".json") is not null
            && files.Find($"Levels/{code}/levels", ".json", ".txt") is not null
            && files.Find($"Levels/{code}/words_list", ".txt") is not null;
        // English is usable even with files missing, so at least one language is on offer. The
        // lambda puts off loading, so a broken text file fails when its language is loaded and not
        // while the list is built.
        return new LanguageSource(language, () => Load(code)) { Use = isComplete || language == Language.English };
    }

    private static LanguageData Load(string code)
    {
        LanguageData data = new(code);
        data.Init(LocalizationKeys._CasesSelectionPatternKey, Host.Current.Packaged.LoadJson<Dictionary<string, string>>($"{TextsFolder}/{code}"));
        return data;
    }
}
