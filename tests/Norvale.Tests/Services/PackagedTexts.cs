/*
 * Loads a language's packaged JSON file and shows its texts through the game's own LanguageData,
 * so that tests see what a player would. Written keeps the raw texts, and Show fills the gaps from
 * a table of sample arguments or from those the caller gives. MadeUpLanguage takes its English
 * texts from here.
 */
using Extensions.Localization;
using Newtonsoft.Json;
using Norvale.Services.Localization;

namespace Norvale.Tests;

/// <summary>The texts of one language as they ship, filled as the game fills them.</summary>
internal sealed class PackagedTexts
{
    /// <summary>What callers give to texts with gaps. Every other text is shown as it stands.</summary>
    private static readonly Dictionary<string, object[]> Arguments = new()
    {
        [LocalizationKeys.CommonLogoMilesKey] = [1],
        ["Format.Percent"] = ["25"],
        [LocalizationKeys.FormatTimerMmSsKey] = [TimeSpan.FromSeconds(342)],
        [LocalizationKeys.FormatTimerDaysKey] = ["2"],
        [LocalizationKeys.MainScreenPlayButtonTitleKey] = [1],
        [LocalizationKeys.MainScreenSettingsVersionNumberKey] = ["1.0.0"],
        ["MainScreen.Ticket.Chapter"] = [1],
        [LocalizationKeys.GameScreenNoWordKey] = ["JOURNEY"],
        [LocalizationKeys.TutorialMessagePlaneHintButtonKey] = ["5"],
        [LocalizationKeys.TutorialSystemLevelHardTutorialMessageFirstKey] = ["JOURNEY"],
        [LocalizationKeys.TutorialSystemLevelHardTutorialMessagePenultimateKey] = ["JOURNEY"],
        [LocalizationKeys.TutorialSystemLevelHardTutorialMessageLastKey] = ["JOURNEY"],
        [LocalizationKeys.DialogFinalLevelCompletedKey] = [1],
        [LocalizationKeys.DialogChapterCompleteStagesProgressKey] = [1, 3],
        ["Dialog.ChapterComplete.Label.JourneyComplete"] = [25],
        [LocalizationKeys.DialogNewChapterBackgroundStagesProgressKey] = [1, 3],
        [LocalizationKeys.DialogWheelOfFortuneButtonSpinRewardedKey] = [1, 2],
        [LocalizationKeys.DialogWheelOfFortuneTimerTextKey] = ["03:41:20"],
        [LocalizationKeys.DialogSimpleEventsFinishedTimerDescriptionKey] = ["03:41:20"],
        [LocalizationKeys.DialogShopOfferCoinsBonusKey] = [200],
        [LocalizationKeys.DialogShopOfferRewardedGetKey] = [" 1/3"], // nothing when one video is enough
        [LocalizationKeys.DialogShopOfferTimerDaysFormatKey] = ["2"],
        [LocalizationKeys.DialogShopOfferTimerHoursFormatKey] = ["14"],
        ["Dictionary.Address"] = ["journey"],
        ["Dialog.AdBreak.Reward.Wait"] = [5],
        ["Dialog.AdBreak.Continue.Wait"] = [5],
        ["LocalizationKeys.DialogReceiveItemsButtonRewardedKey"] = [" 1/3"],
        ["LocalizationKeys.GameScreenStatisticKey"] = [1],
    };

    private readonly LanguageData _texts;

    /// <summary>
    /// The file has to exist among the copied assets, or reading it throws. Init must run before
    /// the first Show, and it gets the same dictionary that Written hands out.
    /// </summary>
    public PackagedTexts(string language)
    {
        Written = JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(Path.Combine(Folder, $"{language}.json")))!;
        _texts = new LanguageData(language);
        _texts.Init(LocalizationKeys._CasesSelectionPatternKey, Written);
    }

    /// <summary>
    /// A language is whatever has a file in the folder, so a new file adds rows to the tests that
    /// use this list.
    /// </summary>
    public static TheoryData<string> Languages => [.. Directory.EnumerateFiles(Folder, "*.json").Select(static file => Path.GetFileNameWithoutExtension(file))];

    public Dictionary<string, string> Written { get; }

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "assets", "Localization");

    /// <summary>
    /// A key that is not in the table has no gaps and counts as 0, while the progress of a
    /// chapter's stages, with 1 and 3, counts as 2.
    /// </summary>
    public static int CountArguments(string key) => Arguments.GetValueOrDefault(key, []).Length;

    /// <summary>
    /// A call with only a key comes here and not to the overload below, so a text with gaps gets
    /// its samples. The array is passed on as the arguments themselves, not as a single one.
    /// </summary>
    public string Show(string key) => Show(key, Arguments.GetValueOrDefault(key, []));

    /// <summary>
    /// Calling this with arguments of one's own bypasses the table, for instance to try other
    /// numbers in the same text.
    /// </summary>
    public string Show(string key, params object[] arguments) => _texts.Get(key).GetView(arguments);
}
