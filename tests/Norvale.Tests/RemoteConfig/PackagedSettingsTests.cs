/*
 * Checks the content that ships with the game: schemas, settings files, chapters, placements and
 * pictures. Each test has its own ConfiguredGame and looks at its settings objects, or at the raw
 * texts through the host's packaged files. Several tests follow names from one settings class into
 * another, such as palettes and offers, which a check of one file by itself would not show.
 */
using Kiln;
using Norvale.Content.Schemas;
using Norvale.RemoteConfig;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Tests;

public sealed class PackagedSettingsTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>If this fails, run <c>Content schemas</c>.</summary>
    [Fact]
    public void SchemasFollowTheirClasses() =>
        Assert.All(PackagedSchemas.Make(), static schema => Assert.Equal(schema.Text, Host.Current.Packaged.ReadText(schema.Path)));

    /// <summary>
    /// Each configuration leads through its attribute to the path of its packaged text. That text
    /// is checked twice, because a field that no class knows is found by a search of its own and
    /// not among the validation errors.
    /// </summary>
    [Fact]
    public void FilesKeepTheRulesAndNameNoUnknownField() => Assert.All(_game.Settings.FirebaseConfigsMap.Values, static settings =>
    {
        Assert.True(settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting));
        string text = Host.Current.Packaged.ReadText(setting.PathLocaleFile())!;
        AssertEmpty(settings.IsConfigValid(text).Result.Errors);
        AssertEmpty(settings.FindUnknownFields(text));
    });

    [Fact]
    public void NothingIsNamedInVain()
    {
        _game.Host.StepUntil(_game.Settings.Update());
        AssertEmpty([.. _game.Settings.FindSlips()]);
        // This covers the set-up and the update as well, so a warning from either fails the test
        // even when no slip is found.
        Assert.DoesNotContain(_game.Host.Log.History, static line => line.Kind != LogKind.Info);
    }

    /// <summary>Who tries a changed file reads all that is wrong with it.</summary>
    private static void AssertEmpty(List<string> problems) => Assert.True(problems.Count == 0, string.Join('\n', problems));

    [Fact]
    public void ToolsCanTakeSettingsBackToWhatShips()
    {
        // Set to zero first, so that the 20 seconds below can only come from the packaged file.
        _game.Settings.ComboSettings.AmountSecBetweenEncouragingWords = default;
        RemoteConfigUtils.ApplyConfigByInBuildData(_game.Settings.ComboSettings);
        Assert.Equal(20, _game.Settings.ComboSettings.AmountSecBetweenEncouragingWords.TotalSeconds);
    }

    [Fact]
    public void TheJourneyTakesAThousandLevels()
    {
        List<ChapterInfo> chapters = _game.Settings.ChaptersSettings.ChaptersList;
        Assert.Equal((25, 1000), (chapters.Count, _game.Settings.ChaptersSettings.TotalLevelsCount));
        Assert.All(chapters, chapter =>
        {
            Assert.Equal(3, chapter.Stages.Count);
            // The stages must be in order of level. The last one is then the highest, which is why
            // the next check looks at that one alone.
            Assert.Equal(chapter.Stages.OrderBy(static stage => stage.Level), chapter.Stages);
            Assert.InRange(chapter.Stages[^1].Level, 1, chapter.LevelsCount);
            // A stage may do without a palette, but one that it names must exist.
            Assert.All(chapter.Stages, stage => Assert.True(
                stage.PaletteId is null || _game.Settings.PaletteSettings.PaletteItems.ContainsKey(stage.PaletteId)));
        });
        // 25 chapters with 3 stages each make 75, so no English fact may occur twice.
        Assert.Equal(75, chapters.SelectMany(static chapter => chapter.Stages).DistinctBy(static stage => stage.Fact.GetLanguageText("en")).Count());
    }

    [Fact]
    public void PlacementsOpenOffersThatExist()
    {
        PlacementOffer[] offers = [.. _game.Settings.PlacementsSettings.ActualOrders.Values.SelectMany(static order => order.Offers)];
        Assert.NotEmpty(offers);
        Assert.All(offers, offer => Assert.Contains(offer.Id, _game.Settings.OffersSettings.SetsMap));

        // The same offers are tried for three players: at level 100 with the wheel not yet shown
        // both open, at level 22 the first wheel does, and at level 10 neither of the two is left.
        string[] open = OffersFor(levelId: 100, isWheelShowed: false);
        Assert.Contains("wheel_of_fortune", open);
        Assert.Contains("harbour_sale", open);
        Assert.Contains("first_wheel_of_fortune", OffersFor(levelId: 22, isWheelShowed: true));
        string[] left = OffersFor(levelId: 10, isWheelShowed: true);
        Assert.DoesNotContain("wheel_of_fortune", left);
        Assert.DoesNotContain("harbour_sale", left);

        string[] OffersFor(int levelId, bool isWheelShowed)
        {
            // The conditions read the level and the wheel from the shared Segment, so both are set
            // before any condition runs.
            Segment.Instance.Get<IntegerAttribute>(AttributeNames.LevelId).SetValue(levelId);
            Segment.Instance.IsWheelShowed = () => isWheelShowed;
            // An offer without a condition is open to everybody. The array is filled at once; a
            // lazy query would be worked out later, with the values of the next call.
            return [.. offers.Where(static offer => offer.Condition.Length == 0 || Segment.Instance.ExecuteCondition(offer.Condition)).Select(static offer => offer.Id)];
        }
    }

    /// <summary>The wheel and the events stay away while a picture is missing.</summary>
    [Fact]
    public void PicturesAreThere() => Assert.All(
        _game.Settings.WheelOfFortuneSettings.CollectWebFiles().Concat(_game.Settings.SimpleEventsSettings.CollectWebFiles())
            .Concat(_game.Settings.LevelCompleteProgressbarSettings.CollectWebFiles()),
        static file => Assert.True(file.IsLoaded(), file.ToString()));
}
