using System.Text.RegularExpressions;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Localization;
using Norvale.Services.Notifications;
using Platform.Notifications;
using QuenMark.Utils;

namespace Norvale.Tests;

public sealed partial class LanguageTests
{
    /// <summary>On these days, different events are on.</summary>
    [Theory]
    [InlineData(1, "2026-05-06")]
    [InlineData(12, "2026-05-04")]
    [InlineData(40, "2026-05-07")]
    [InlineData(60, "2026-05-09")]
    public void NothingOnAnyScreenIsWrittenInAnotherLanguage(int level, string day)
    {
        using MadeUpLanguage language = new();
        HeadlessHost host = new() { Packaged = language.Files };
        host.Device.Language = MadeUpLanguage.Code;
        host.Calendar.SetUtcNow(DateTime.Parse(day));
        using StartedGame game = new(host, () =>
        {
            if (level > 1)
            {
                StartedGame.BeAt(level, MadeUpLanguage.Code);
            }
        });
        HashSet<string> unmarked = [];
        new CuriousPlayer(host).Explore(150, () => unmarked.UnionWith(
            from label in host.Stage.FindAll<Label>()
            where Word.IsMatch(label.Text) && !label.Text.Contains(MadeUpLanguage.Mark) && ScreenFaults.IsSeen(label)
            select label.Text));
        Assert.Empty(unmarked);
    }

    [Fact]
    public void EverythingFollowsAChangeOfLanguageAtOnce()
    {
        using MadeUpLanguage language = new();
        HeadlessHost host = new() { Packaged = language.Files };
        using StartedGame game = new(host, static () =>
        {
            StartedGame.BeAt(40);
            new NotificationsHelper().LastAuthorizationAnswer = true;
        });
        Player player = new(host);
        Assert.Equal("$egypt-1", ChaptersDataProvider.Instance.CurrentBackgroundSource);
        host.Tap(host.Stage.FindAll<SettingsButtonView>().Single(static button => button.IsLive));
        host.StepFor(1);
        player.Press("English");
        host.StepFor(1);
        host.Tap(host.Stage.FindAll<ChoiceButton>().Single(static choice => choice.Text.Text == "Deutsch"));
        host.Step();
        player.Press("Save");
        host.StepFor(2);

        Assert.Equal("$mexico-1", ChaptersDataProvider.Instance.CurrentBackgroundSource); // the journey in that language begins
        Assert.NotNull(player.FindButton(MadeUpLanguage.Mark + "Deutsch"));
        Assert.NotEmpty(((LocalNotificationCenter)LocalNotificationCenter.Current).Pending);
        Assert.All(((LocalNotificationCenter)LocalNotificationCenter.Current).Pending, static reminder => Assert.StartsWith(MadeUpLanguage.Mark, reminder.Text));
    }

    public static TheoryData<string> Begun => PackagedTexts.Languages;

    [Theory]
    [MemberData(nameof(Begun))]
    public void NothingThatALanguageNeedsIsMissing(string language)
    {
        using ConfiguredGame game = new();
        (PackagedFiles files, GameSettings settings) = (game.Host.Packaged, game.Settings);
        string packKey = $"levels_{language.Replace('-', '_')}";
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
        Assert.Empty(parts.Where(static part => !part.IsThere).Select(static part => part.Name));
    }

    [Theory]
    [InlineData("de", 'ä')]
    public void WordsWithLettersOfTheirOwnAreFound(string language, char letter)
    {
        HeadlessHost host = new();
        host.Device.Language = language;
        int level = host.Packaged.ReadText($"Levels/{language}/levels")!.Split('\n').Index().First(line => line.Item.Contains(letter)).Index;
        using StartedGame game = StartedGame.AtLevel(level, host: host, language: language);
        WordInfo word = Player.Screen.LevelInfo.Words.First(word => word.Word.Contains(letter));
        new Player(host).Enter(word.Word);
        Assert.True(word.IsGuessed);
        host.StepFor(2);
        Assert.Contains(Player.Screen.CrosswordController.FindAll<Label>(), label => label.Text == char.ToUpperInvariant(letter).ToString());
    }

    [Theory]
    [InlineData("$1,234.56", 25, "25")]
    [InlineData("$1,234.56", 12345, "12,345")]
    [InlineData("1.234,56 $", 12345, "12.345")]
    [InlineData("1234,56 $", 12345, "12345")]
    public void NumbersAreWrittenAsTheExampleShows(string example, int number, string expected) =>
        Assert.Equal(expected, Numbers.Write(number, example));

    [Theory]
    [InlineData("$1,234.56", "4.99 $", "$4.99")]
    [InlineData("1.234,56 $", "4.99 $", "4,99 $")]
    [InlineData("1.234,56 $", "1204,5 €", "1204,5 €")]
    [InlineData("1.234,56 $", "1204,50 €", "1.204,50 €")]
    [InlineData("1.234,56 $", "USD 4.99", "USD 4.99")]
    public void PricesAreWrittenAsTheExampleShows(string example, string price, string expected) =>
        Assert.Equal(expected, Numbers.WritePrice(price, example));

    /// <summary>Two small letters side by side, outside of tags, or a number with a mark. Words of the crossword stand in capitals.</summary>
    [GeneratedRegex(@"(?<!<[^>]*)\p{Ll}{2}|(?<![\d.])\d+[.,]\d+(?![\d.])")]
    private static partial Regex Word { get; }
}
