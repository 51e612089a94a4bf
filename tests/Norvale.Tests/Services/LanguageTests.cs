/*
 * Checks that the game works in its languages: that texts are translated, fit their place, follow
 * a change of language, and that numbers and prices take the local form. The broad tests send a
 * CuriousPlayer through the game from several levels and days and look at the labels on the stage.
 * MadeUpLanguage marks its texts, which makes an untranslated label stand out. The other tests
 * play a few exact steps, or call Numbers directly.
 */
using System.Text.RegularExpressions;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Localization;
using Norvale.Services.Notifications;
using Platform.Notifications;
using QuenMark.Utils;

namespace Norvale.Tests;

public sealed partial class LanguageTests
{
    /// <summary>Beginnings of a walk through the game. On each day, another event is on.</summary>
    private static readonly (int Level, DateTime Day)[] Walks =
        [(1, new(2026, 5, 6)), (12, EventGame.Monday), (40, EventGame.Thursday), (60, EventGame.Saturday)];

    /// <summary>Those that have texts or crosswords.</summary>
    public static TheoryData<string> Begun => [.. PackagedTexts.Languages.Concat(ShippedLevelsTests.Packs).Select(static row => row.Data).Distinct()];

    /// <summary>
    /// The rows are indexes into Walks, so a walk added there needs a row here. The test of room
    /// loops over Walks by itself.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingOnAnyScreenIsWrittenInAnotherLanguage(int walk)
    {
        using MadeUpLanguage language = new();
        HashSet<string> unmarked = [];
        // A label counts as untranslated if it is seen, has a word or a formatted number, and
        // lacks the mark. Numbers are covered because the made-up example uses the mark as its
        // separator: 1,234 is caught, while 1·234 is not. The set gathers over the whole walk, so
        // one failure lists them all.
        Walk(walk, MadeUpLanguage.Code, new HeadlessHost { Packaged = language.Files }, host => unmarked.UnionWith(
            from label in host.Stage.FindAll<Label>()
            where Word.IsMatch(label.Text) && !label.Text.Contains(MadeUpLanguage.Mark) && ScreenFaults.IsSeen(label)
            select label.Text));
        Assert.Empty(unmarked);
    }

    /// <summary>For whoever writes texts: minutes, and a folder of pictures. Ask for it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Begun))]
    public void TextsHaveRoomOnEveryScreen(string language)
    {
        string pictures = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures", language)).FullName;
        HashSet<string> faults = [], seen = [];
        for (int walk = 0; walk < Walks.Length; walk++)
        {
            Walk(walk, language, new HeadlessHost(), host =>
            {
                // The letters of the visible labels serve as the key of a screen. Digits are left
                // out, so a running timer or a new count of coins does not make another picture.
                // The set outlives the single walk, so a screen met again on a later walk is
                // skipped too.
                if (seen.Add(string.Concat(host.Stage.FindAll<Label>().Where(ScreenFaults.IsSeen).SelectMany(static label => label.Text.Where(char.IsLetter)))))
                {
                    // The key has just been added, so the numbers begin at 001 and go on across
                    // the walks.
                    host.Save(Path.Combine(pictures, $"{seen.Count:000}.png"));
                    faults.UnionWith(ScreenFaults.Find(host).Where(static fault => TextWithoutRoom.IsMatch(fault)));
                }
            });
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void EverythingFollowsAChangeOfLanguageAtOnce()
    {
        using MadeUpLanguage language = new();
        HeadlessHost host = new() { Packaged = language.Files };
        using StartedGame game = new(host, static () =>
        {
            // The two languages get different progress, 40 levels against 28. That gives them
            // different backgrounds, egypt-1 and japan-3, by which the test can tell that the
            // journey has changed as well.
            StartedGame.BeAt(40);
            StartedGame.BeAt(28, MadeUpLanguage.Code);
            new NotificationsHelper().LastAuthorizationAnswer = true;
        });
        Player player = new(host);
        // If this renewal came after the change of language, it could write the reminders anew and
        // hide that the change itself had not done so.
        host.StepUntil(static () => RemoteConfigManager.Instance is { ConfigsLastFetchAttemptNumber: > 0, IsSyncStarted: false }); // it renews the reminders too
        Assert.Equal("$egypt-1", ChaptersDataProvider.Instance.CurrentBackgroundSource);
        host.Tap(host.Stage.FindAll<SettingsButtonView>().Single(static button => button.IsLive));
        host.StepFor(1);
        player.Press("English");
        host.StepFor(1);
        host.Tap(host.Stage.FindAll<ChoiceButton>().Single(static choice => choice.Text.Text == "Deutsch"));
        host.Step();
        player.Press("Save");
        host.StepFor(2);

        Assert.Equal("$japan-3", ChaptersDataProvider.Instance.CurrentBackgroundSource); // so far is the journey in that language
        Assert.NotNull(player.FindButton(MadeUpLanguage.Mark + "Deutsch"));
        // Assert.All passes on an empty collection, so this line makes sure that there are
        // reminders to look at.
        Assert.NotEmpty(((LocalNotificationCenter)OutsideServices.Current.Notifications).Pending);
        Assert.All(((LocalNotificationCenter)OutsideServices.Current.Notifications).Pending, static reminder => Assert.StartsWith(MadeUpLanguage.Mark, reminder.Text));
        host.Keyboard.Post(Key.Back);
        host.StepFor(1);
        // The main screen was built before the change, so its ribbon shows whether a screen
        // outside the settings follows too. The caption must also be visible, as a hidden label
        // with the right text would prove nothing.
        Label hard = StartedGame.Router.Screens[AppScreenType.Main].FindAll<PlayGameButton>()[0].FindAll<Ribbon>().Single().Caption;
        Assert.StartsWith(MadeUpLanguage.Mark, hard.Text);
        Assert.True(ScreenFaults.IsSeen(hard));
    }

    [Fact]
    public void ABeginnerWhoChoosesAnotherLanguageStaysInTheFirstLevel()
    {
        // The lesson would cover the settings.
        using StartedGame game = StartedGame.AtLevel(1, static () => ConfiguredGame.Keep(new TutorialSystemSettings()));
        Player player = new(game.Host);
        game.Host.Tap(game.Host.Stage.FindAll<SettingsButtonView>().Single(static button => button.IsLive));
        game.Host.StepFor(1);
        player.Press("English");
        game.Host.StepFor(1);
        game.Host.Tap(game.Host.Stage.FindAll<ChoiceButton>().Single(static choice => choice.Text.Text == "Deutsch"));
        game.Host.Step();
        // The choice is not saved yet, but one step after the tap the button already bears its
        // German text.
        player.Press("Speichern");
        game.Host.StepFor(5);
        // Level 1 has the LevelId 0. Playing it to the end afterwards shows that the screen still
        // works after the change.
        Assert.Equal((AppScreenType.Game, 0), (StartedGame.Router.CurrentScreen.Value, Player.Screen.LevelInfo.LevelId));
        player.PlayLevel();
    }

    [Theory]
    [MemberData(nameof(Begun))]
    public void NothingThatALanguageNeedsIsMissing(string language)
    {
        using ConfiguredGame game = new();
        (PackagedFiles files, GameSettings settings) = (game.Host.Packaged, game.Settings);
        // Keys of level packs use underscores, so a code like pt-BR is looked up as levels_pt_BR.
        string packKey = $"levels_{language.Replace('-', '_')}";
        // The lessons, the looks of hard levels and the address of a word take no language as an
        // argument, so the player's language has to be set before the parts are gathered.
        PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName = language;
        (string Name, bool IsThere)[] parts =
        [
            ("texts", files.ReadText($"Localization/{language}") is not null),
            ("crosswords", files.ReadText($"Levels/{language}/levels") is not null),
            ("dictionary", files.ReadText($"Levels/{language}/words_list") is not null),
            ("its place among the languages to choose", SettingsData.AllLocales.Contains(language)),
            ("the key of its level pack", files.LoadJson<RemoteConfigSettings>(RemoteConfigManager.SettingsPath).Defaults.ContainsKey(packKey)),
            ("lessons", settings.TutorialSystemSettings.TryGetSettingsForCurrentLocale(out _)),
            ("looks of hard levels", PlayGameButton.CurrentLocaleHardLevelInfo is not null),
            ("the page of a word", settings.DictionarySettings.GetGameWordDescriptionUrl().Contains("{0}")),
        ];
        // Comparing the names of the missing parts with nothing makes one failure list all that a
        // language lacks.
        Assert.Empty(parts.Where(static part => !part.IsThere).Select(static part => part.Name));
    }

    [Theory]
    [InlineData("de", 'ä')]
    [InlineData("ru", 'ж')]
    public void WordsWithLettersOfTheirOwnAreFound(string language, char letter)
    {
        HeadlessHost host = new();
        host.Device.Language = language;
        // The level is looked up by its letter, so the test does not depend on a fixed level
        // number. First throws if no level has the letter.
        int level = host.Packaged.ReadText($"Levels/{language}/levels")!.Split('\n').Index().First(line => line.Item.Contains(letter)).Index;
        using StartedGame game = StartedGame.AtLevel(level, host: host, language: language);
        WordInfo word = Player.Screen.LevelInfo.Words.First(word => word.Word.Contains(letter));
        new Player(host).Enter(word.Word);
        Assert.True(word.IsGuessed);
        host.StepFor(2);
        // The crossword shows capitals, so ж is looked for as Ж, after two seconds for the letters
        // to reach the grid.
        Assert.Contains(Player.Screen.CrosswordController.FindAll<Label>(), label => label.Text == char.ToUpperInvariant(letter).ToString());
    }

    /// <summary>
    /// The example alone decides on the separator of thousands: a comma, a point, or none when its
    /// own thousands have none.
    /// </summary>
    [Theory]
    [InlineData("$1,234.56", 25, "25")]
    [InlineData("$1,234.56", 12345, "12,345")]
    [InlineData("1.234,56 $", 12345, "12.345")]
    [InlineData("1234,56 $", 12345, "12345")]
    public void NumbersAreWrittenAsTheExampleShows(string example, int number, string expected) =>
        Assert.Equal(expected, Numbers.Write(number, example));

    /// <summary>
    /// Separators and the place of the currency sign come from the example, the sign itself from
    /// the price. With the example US$ 1.234,56 a price of 4.99 € becomes € 4,99. The rows with a
    /// single decimal, a currency code in letters or wide digits expect the price back unchanged.
    /// </summary>
    [Theory]
    [InlineData("$1,234.56", "4.99 $", "$4.99")]
    [InlineData("1.234,56 $", "4.99 $", "4,99 $")]
    [InlineData("US$ 1.234,56", "4.99 $", "US$ 4,99")]
    [InlineData("US$ 1.234,56", "4.99 €", "€ 4,99")]
    [InlineData("1.234,56 $", "1204,5 €", "1204,5 €")]
    [InlineData("1.234,56 $", "1204,50 €", "1.204,50 €")]
    [InlineData("1.234,56 $", "USD 4.99", "USD 4.99")]
    [InlineData("1.234,56 $", "４.９９ $", "４.９９ $")]
    public void PricesAreWrittenAsTheExampleShows(string example, string price, string expected) =>
        Assert.Equal(expected, Numbers.WritePrice(price, example));

    private static void Walk(int walk, string language, HeadlessHost host, Action<HeadlessHost> look)
    {
        // Language and date are set before the game is built, so that it starts with them. The
        // first walk passes null and so begins without prepared progress, while the others are put
        // at their level in the given language.
        host.Device.Language = language;
        host.Calendar.SetUtcNow(Walks[walk].Day);
        using StartedGame game = new(host, walk == 0 ? null : () => StartedGame.BeAt(Walks[walk].Level, language));
        new CuriousPlayer(host).Explore(150, () => look(host));
    }

    /// <summary>Rewards like "+25" may fly over others.</summary>
    [GeneratedRegex("^\"[^\"]*\\p{L}.*\" (leaves|has shrunk|lies on)")]
    private static partial Regex TextWithoutRoom { get; }

    /// <summary>Two small letters side by side, outside of tags, or a number with a mark. Words of the crossword stand in capitals.</summary>
    [GeneratedRegex(@"(?<!<[^>]*)\p{Ll}{2}|(?<![\d.])\d+[.,]\d+(?![\d.])")]
    private static partial Regex Word { get; }
}
