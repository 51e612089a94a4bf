using System.Text.RegularExpressions;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Localization;
using Norvale.Services.Notifications;
using Platform.Notifications;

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
