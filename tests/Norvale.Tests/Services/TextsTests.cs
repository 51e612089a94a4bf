/*
 * Holds the packaged texts of each language against the program that uses them. One test gathers
 * keys from constants, settings files and string literals in the compiled assembly, and compares
 * them with the written texts in both directions. Others check the gaps for arguments, plural
 * forms and slips of typing. The last builds a widget for each short text in a headless window and
 * measures it. PackagedTexts gives both views: Written holds the raw entries by key, Show gives
 * the text as displayed.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Scenes;
using Norvale.Screens;
using Norvale.Services.Camera;
using Norvale.Services.Consent;
using Norvale.Services.Localization;
using Norvale.Services.Logger;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Tests;

/// <summary>Reads the texts of each language as the game, an editor and a player would.</summary>
public sealed partial class TextsTests
{
    private const int LongestFact = 160;

    /// <summary>
    /// Renaming one of these types changes the key it stands for: nameof(CanvasScaler) asks each
    /// language for "IntroScene.System.CanvasScaler".
    /// </summary>
    private static readonly string[] SystemsNamedWhileLoading =
    [
        nameof(AppSettingsManager), nameof(CanvasScaler), nameof(IntroScreenViewMonoSystem), nameof(CameraOperator), nameof(TextureHandler),
        nameof(WebFileLoader), nameof(ChaptersDataProvider), nameof(GlobalChapterBackgroundView), nameof(LoggerManager), nameof(ConsentManager),
        nameof(IntroSceneController), nameof(GameSceneLoadingProgress),
    ];

    /// <summary>Keys that are put together while the game runs, or that dialogs to come will ask for.</summary>
    private static readonly string[] OtherKeys =
    [
        .. Enum.GetNames<MonthNameType>().Select(static month => $"Month.{month}.Name"),
        .. SystemsNamedWhileLoading.Select(static system => $"IntroScene.System.{system}"),
        .. PackagedTexts.Languages.Select(static language => LanguageDialogController.LocaleTemplate + language.Data),
        "Tutorial.Button.BonusWordsButton",
        "Tutorial.Button.FingerHintButton",
        "Tutorial.Button.LampHintButton",
        "Tutorial.Button.PlaneHintButton",
        "LocalizationKeys.DialogReceiveItemsButtonIapKey",
        "LocalizationKeys.DialogReceiveItemsButtonRewardedKey",
        "LocalizationKeys.GameScreenStatisticKey",
        "LocalizationKeys.OffersViewInstantOfferKey",
    ];

    /// <summary>Where short texts stand. There they have no more lines than were written, but for toasts: those may have two.</summary>
    private static readonly (string Keys, Func<string, Node> Make)[] Places =
    [
        (@"^(Info|Notification)\.|^GameScreen\.(NoWord|HintNotAllowed)$|Notification\w+Key$", static text => Pills.Toast(text)),
        (@"^Dialog\.(BonusWords|WelcomeGift|Rewarded\w+|NoAds\w+)\.Title$|^SimpleEvents\..+\.Title$|\.(CountryName|DelightPhrases)$", Ribbon.ForDialog),
        (@"^GameScreen\.Praise$", MakePraise),
        (@"^Dialog\.(WheelOfFortune|Shop\.Offer)\.Title", Ribbon.ForScreen),
        (@"^Dialog\.(Exit|OfflineMode|RateUs|TermsOfUse|GameScreen\w+)\.Title$|^(GameScreen\.Dictionary|IntroScene\.Failed)\.Title$", static text => new DialogCard(text)),
        (@"^Dialog\..+\.(Close|Confirm|Get|Quit|Retry|Thanks)$|^Settings\.Language\.", static text => Buttons.Pair(Buttons.Refusal(text), Buttons.Wide(text))),
        (@"^Dialog\.\w+\.Link\.", static text => new Label(Texts.Link, text) { MaxWidth = Theme.ContentWidth / 2 }),
        (@"^Dialog\..+\.(Button|Button\.Continue|Button\.Spin\.\w+|Rewarded)$|^Settings\.Restore|Settings\.Help$", static text => Buttons.Wide(text, Tone.Sun, "video")),
    ];

    public static TheoryData<string> Languages => PackagedTexts.Languages;

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryKeyHasATextAndEveryTextAKey(string language)
    {
        HashSet<string> texts = [.. new PackagedTexts(language).Written.Keys];
        HashSet<string> keys = [.. typeof(LocalizationKeys).GetFields().Select(static key => (string)key.GetValue(null)!), .. OtherKeys, .. FindKeysInSettings()];
        // Families are taken before the literals are added, since they decide which literals
        // count. With "Dialog.Exit.Title" known, the family "Dialog" lets a literal
        // "Dialog.New.Title" in, while a dotted string with an unknown first part is left out.
        HashSet<string> families = [.. keys.Select(FamilyOf)];
        keys.UnionWith(FindLiterals(typeof(LocalizationKeys).Assembly.Location).Where(text => Key.IsMatch(text) && families.Contains(FamilyOf(text))));
        // Two empty differences together mean equal sets: a key without a text fails here, a text
        // that nothing asks for fails on the next line. A new constant therefore needs its entry
        // in each language at once.
        Assert.Empty(keys.Except(texts));
        Assert.Empty(texts.Except(keys));

        static string FamilyOf(string key) => key.Split('.')[0];
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void TextsHaveAGapForEachArgumentOfTheirCallers(string language)
    {
        PackagedTexts texts = new(language);
        Assert.All(texts.Written, text =>
        {
            // Distinct and Order make the gaps comparable with 0, 1, 2 and so on: "{1} of {0},
            // {1}" gives 0 and 1 and fits two arguments, while a lone "{1}" fits no count.
            IEnumerable<int> gaps = Gap.Matches(text.Value).Select(static gap => int.Parse(gap.Groups[1].Value)).Distinct().Order();
            Assert.Equal(Enumerable.Range(0, PackagedTexts.CountArguments(text.Key)), gaps);
            Assert.DoesNotMatch("[{}]|<#|#>", texts.Show(text.Key));
        });
        Assert.EndsWith("{0}", texts.Written[LocalizationKeys.CommonLogoMilesKey]); // a counter takes the place of the number
        // The grouping sign is optional but at most one character, and the decimals must be set
        // off: "1,234.56", "1 234,56" and "1234.56" pass, "123456" does not.
        Assert.Matches(@"^\D*1\D?234\D56\D*$", texts.Written[Numbers.ExampleKey]);
        // One comes above the wheel, the other seconds later, when the level is complete.
        string[] praise = [.. new[] { "GameScreen.Praise", LocalizationKeys.DialogFinalDelightPhrasesKey }.SelectMany(key => texts.Written[key].Split(';'))];
        // A doubled or trailing semicolon leaves an empty phrase after the split, and comes to
        // light here.
        Assert.DoesNotContain("", praise);
        Assert.Equal(praise.Distinct(), praise);
    }

    /// <summary>
    /// The blank before the number keeps " 1 буквы." from being found inside "21 буквы.", and the
    /// one after "letter" tells it from "letters". In Russian 21 goes with 1, but 11 goes with 5.
    /// </summary>
    [Theory]
    [InlineData("en", "0", " 0 letters ")]
    [InlineData("en", "1", " 1 letter ")]
    [InlineData("en", "21", " 21 letters ")]
    [InlineData("ru", "1", " 1 буквы.")]
    [InlineData("ru", "5", " 5 букв.")]
    [InlineData("ru", "11", " 11 букв.")]
    [InlineData("ru", "21", " 21 буквы.")]
    public void LettersAreCountedRight(string language, string count, string expected) =>
        Assert.Contains(expected, new PackagedTexts(language).Show(LocalizationKeys.TutorialMessagePlaneHintButtonKey, count));

    /// <summary>
    /// The last two digits decide: 2 takes "раза", 12 does not, and 203 does again because of its
    /// 3. The no-break space between the thousands must not disturb that.
    /// </summary>
    [Theory]
    [InlineData("2", " 2 раза")]
    [InlineData("12", " 12 раз")]
    [InlineData("1\u00a0203", "203 раза")]
    public void RussianHasAFormForAFew(string count, string expected) =>
        Assert.EndsWith(expected, new PackagedTexts("ru").Show("LocalizationKeys.GameScreenStatisticKey", count));

    [Theory]
    [MemberData(nameof(Languages))]
    public void AnEditorFindsNothingToMend(string language) => Assert.All(new PackagedTexts(language).Written, static text =>
    {
        if (text.Key != LocalizationKeys._CasesSelectionPatternKey)
        {
            Assert.DoesNotMatch(Slip, text.Value);
        }
        Assert.False(text.Key.Contains(".Fact.") && text.Value.Length > LongestFact, text.Value);
    });

    [Theory]
    [MemberData(nameof(Languages))]
    public void ShortTextsHaveRoomWhereTheyStand(string language)
    {
        // A text with semicolons is several phrases, each tried on its own, and a key that fits
        // two patterns is tried in both places. After renaming a key, look at the patterns in
        // Places too.
        PackagedTexts texts = new(language);
        (Func<string, Node> Make, string Text)[] pieces =
        [
            .. from place in Places
               from key in texts.Written.Keys
               where Regex.IsMatch(key, place.Keys)
               from text in texts.Show(key).Split(';')
               select (place.Make, text),
        ];
        // Each page gets a window of its own, with 140 units of height for a piece: 8400 for a
        // full page of 60, 980 for a last page of 7.
        Assert.All(pieces.Chunk(60), static page =>
        {
            using HeadlessHost host = new(720, 140 * page.Length);
            Column column = new() { Anchor = Anchor.Fill, Spacing = 20 };
            column.Add([.. page.Select(static piece => piece.Make(piece.Text))]);
            host.Stage.Add(new Picture(Plates.Card) { Anchor = Anchor.Fill }, column);
            host.Step(2);
            Assert.Empty(ScreenFaults.Find(host));
            Assert.All(host.Stage.FindAll<Label>(), static label => Assert.True(label.LineCount <= (label.Parent is Pill ? 2 : label.Text.Split('\n').Length), label.Text));
        });
    }

    /// <summary>
    /// Blanks at the ends, twice or before a mark, marks in a row, quotes of a typewriter, and a blank at which a line may part a
    /// number from what it counts; a year counts nothing.
    /// </summary>
    [GeneratedRegex(@"^$|^\s|\s$|\s\s| [.,:;!?—–]|(?<=\d)(?<!\b(1\d|20)\d\d) \p{L}|[.,:!?]{2}|(?<!<#[^#]*)['""]")]
    private static partial Regex Slip { get; }

    /// <summary>
    /// Needs a dot and no blanks: "Dialog.Exit.Title" counts as a key, "Title" does not. Hyphens
    /// are allowed only after the first dot.
    /// </summary>
    [GeneratedRegex(@"^\w+(\.[\w-]+)+$")]
    private static partial Regex Key { get; }

    /// <summary>
    /// Stops after the digits, so a gap with a format such as "{0:N0}" counts as 0 too.
    /// </summary>
    [GeneratedRegex(@"\{(\d+)")]
    private static partial Regex Gap { get; }

    /// <summary>
    /// Matches only with exactly one blank after the colon and a value that is not empty.
    /// </summary>
    [GeneratedRegex("\"(?:Key|TutorialMessage)\": \"([^\"]+)\"")]
    private static partial Regex KeyInSettings { get; }

    private static Praise MakePraise(string text)
    {
        Praise praise = new() { Rotation = 0 };
        praise.Show(text, 0);
        return praise;
    }

    /// <summary>
    /// Reads the settings that lie beside the test assembly; a missing folder throws instead of
    /// giving no keys.
    /// </summary>
    private static IEnumerable<string> FindKeysInSettings() =>
        from file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "assets", "Settings"), "*.json", SearchOption.AllDirectories)
        from Match key in KeyInSettings.Matches(File.ReadAllText(file))
        select key.Groups[1].Value;

    /// <summary>All texts that stand in the code of a program.</summary>
    private static IEnumerable<string> FindLiterals(string program)
    {
        using PEReader file = new(File.OpenRead(program));
        MetadataReader metadata = file.GetMetadataReader();
        // Offset 0 of the heap holds the empty entry, so the walk starts at 1 and ends at a nil
        // handle. The reader works on the open file, which the iterator keeps until the caller has
        // finished enumerating.
        for (UserStringHandle text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = metadata.GetNextHandle(text))
        {
            yield return metadata.GetUserString(text);
        }
    }
}
