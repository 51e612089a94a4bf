/*
 * Checks how the language in use is chosen, how texts are looked up and formatted, and how labels
 * and listeners follow a change. Place puts a Localization with a small set of sources on the
 * stage, and most checks then go through its controller. The stored language and the device
 * language are both under the test's control, so they can be set before the object is placed.
 * Labels are real nodes with a LocalizedComponent, so what they show is read from their text.
 */
using Extensions.Localization;
using Kiln;

namespace Quenmark.Tests;

public sealed class LocalizationTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly StoredLanguage _stored = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A stored language goes first, then the device's. "pt-BR" finds the Portuguese on offer
    /// although the region differs, and "zh-Hans-CN" finds simplified Chinese. A stored language
    /// without a source ends in English even where the device's French is on offer. The result
    /// replaces what was stored.
    /// </summary>
    [Theory]
    [InlineData(Language.French, "en-US", Language.French)]
    [InlineData(Language.Unknown, "fr-FR", Language.French)]
    [InlineData(Language.Unknown, "pt-BR", Language.PortuguesePortugal)]
    [InlineData(Language.Unknown, "zh-Hans-CN", Language.ChineseSimplified)]
    [InlineData(Language.Unknown, "hu-HU", Language.English)]
    [InlineData(Language.Unknown, "", Language.English)]
    [InlineData(Language.GermanAustria, "fr-FR", Language.English)]
    public void StartsWithTheBestLanguageAndStoresIt(Language stored, string device, Language expected)
    {
        _stored.Language = stored;
        _host.Device.Language = device;
        Assert.Equal(expected, Place().Controller.GetActual());
        Assert.Equal(expected, _stored.Language);
    }

    [Fact]
    public void EveryCodeNamesItsLanguageAndNothingElseDoes()
    {
        // Unknown is left out of the count because it comes back from its own code as well.
        Assert.Equal(244, Enum.GetValues<Language>().Count(language => LanguageHelper.GetLanguage(LanguageHelper.GetLanguageCode(language)) == language && language != Language.Unknown));
        Assert.Equal(Language.CatalanSpainValencia, LanguageHelper.GetLanguage("ca-es-valencia"));
        // Codes are matched in their exact form; a code that is not found, empty or null gives
        // Unknown and does not throw.
        Assert.All(["CA-ES", "hu", "", null, "unknown"], code => Assert.Equal(Language.Unknown, LanguageHelper.GetLanguage(code)));
        Assert.Equal("unknown", LanguageHelper.GetLanguageCode((Language)999));
        // Pins the number itself: a member put in earlier without a value of its own would shift
        // those after it.
        Assert.Equal(250, (int)Language.ZuluSouthAfrica);
    }

    [Fact]
    public void TextsAreFormattedOnlyWithArguments()
    {
        ILocalizationController texts = Place().Controller;
        // Without arguments the text is not formatted, so the placeholder stays visible.
        Assert.Equal("Level {0}", texts.Get("Level"));
        Assert.Equal("Level 5", texts.GetFormatted("Level", 5));
        Assert.Equal("Niveau 5", texts.GetFormatted("Level", Language.French, 5));
        Assert.Equal("", texts.Get(""));
        Assert.Equal("[Nowhere]", texts.Get("Nowhere"));
        texts.SetLanguage(Language.French);
        // A key missing in the language in use shows as the bracketed key, without falling back to
        // the English text.
        Assert.Equal("[OnlyEnglish]", texts.Get("OnlyEnglish"));
        // Italian is switched off, so asking for it gives empty text and its source, which would
        // throw, is not run.
        Assert.Equal("", texts.Get("Level", Language.Italian));
    }

    /// <summary>
    /// The patterns are \d, 1$ and 11$, the forms coins, coin and coins, matched by position. 3
    /// matches just the first, 21 the first two and so takes "coin", and 11 matches all three and
    /// takes the last, "coins".
    /// </summary>
    [Theory]
    [InlineData(1, "You have 1 coin")]
    [InlineData(3, "You have 3 coins")]
    [InlineData(11, "You have 11 coins")]
    [InlineData(21, "You have 21 coin")]
    public void TheLastMatchingPatternChoosesTheForm(int count, string expected) =>
        Assert.Equal(expected, Place().Controller.GetFormatted("Coins", count));

    [Fact]
    public void ATagThatWasNeverClosedIsPlainText()
    {
        LanguageData data = new("en");
        // The tag is opened by <#0: but has no closing #>, so it must not be taken for a choice of
        // forms, however long the text after it.
        data.Init("", new Dictionary<string, string> { [""] = ".", ["Open"] = "<#0:" + new string('a', 5000) });
        Assert.IsType<SimpleStringData>(data.Get("Open"));
    }

    [Fact]
    public void LabelsFollowTheLanguageAlsoWhenTheyWereHiddenMeanwhile()
    {
        ILocalizationController texts = Place().Controller;
        Label seen = AddLabel("Level", "7"), hidden = AddLabel("Level", "8");
        hidden.Active = false;
        texts.SetLanguage(Language.French);
        Assert.Equal("Niveau 7", seen.Text);
        // ClearOnEnableDisable empties a label when it is hidden, so it shows no old text. It
        // missed the change to French and must look up its text when it becomes active again.
        Assert.Equal("", hidden.Text);
        hidden.Active = true;
        Assert.Equal("Niveau 8", hidden.Text);
        // Plain text replaces the keyed text only until the next language change; the reset below
        // brings back the key and its argument 7.
        seen.Get<LocalizedComponent>()!.Set("as it stands");
        Assert.Equal("as it stands", seen.Text);
        texts.ResetLanguage();
        Assert.Equal("Level 7", seen.Text);
    }

    [Fact]
    public void ALanguageNotInUseChangesNothing()
    {
        ILocalizationController texts = Place().Controller;
        int changes = 0;
        texts.OnLanguageChange += () => changes++;
        // Italian has a source, but with Use set to false. Its loader throws, so an attempt to
        // load it would fail the test.
        texts.SetLanguage(Language.Italian);
        Assert.Equal((Language.English, 0), (texts.GetActual(), changes));
    }

    [Fact]
    public void AListenerThatFailsStopsNoOther()
    {
        ILocalizationController texts = Place().Controller;
        int changes = 0;
        // Subscribed first, so it would keep the counter from being reached if its exception ended
        // the round.
        texts.OnLanguageChange += static () => throw new InvalidOperationException("Expected");
        texts.OnLanguageChange += () => changes++;
        texts.SetLanguage(Language.French);
        Assert.Equal(1, changes);
        // The exception is not lost: it comes out of the host's next step, after the other
        // listeners have run.
        Assert.Equal("Expected", Assert.Throws<InvalidOperationException>(() => _host.Step()).Message);
    }

    [Fact]
    public void TheObjectOutlivesItsSceneAndASecondOneEndsItself()
    {
        SceneLoad load = _host.Scenes.Load("First", Make);
        load.MayActivate = true;
        _host.StepUntil(load.Done);
        Localization first = Localization.Instance;
        _host.StepUntil(_host.Scenes.Unload("First"));
        Localization second = Place();
        // The first object is still the instance although its scene is gone, so the newcomer has
        // destroyed itself.
        Assert.Same(first, Localization.Instance);
        Assert.True(second.IsDestroyed);
    }

    /// <summary>
    /// The controller is used only after the object has been added to the stage.
    /// </summary>
    private Localization Place()
    {
        Localization localization = Make();
        _host.Stage.Add(localization);
        return localization;
    }

    private Localization Make() => new()
    {
        ActualLanguageProvider = _stored,
        Settings = new LanguageSettings
        {
            LanguageItems =
            [
                Source(Language.English, ("Level", "Level {0}"), ("OnlyEnglish", "Hello"), ("Coins", "You have {0} <#0:coins;coin;coins#>"), ("Cases", "\\d;1$;11$")),
                Source(Language.French, ("Level", "Niveau {0}")),
                Source(Language.PortuguesePortugal),
                Source(Language.ChineseSimplified),
                new LanguageSource(Language.Italian, () => throw new InvalidOperationException()) { Use = false },
            ],
        },
    };

    /// <summary>
    /// The texts are built when the loader runs, not when the source is made. "Cases" is the key
    /// under which Init finds the plural patterns; here just English has such a text.
    /// </summary>
    private static LanguageSource Source(Language language, params (string Key, string Text)[] texts) => new(language, () =>
    {
        LanguageData data = new(language.ToString());
        data.Init("Cases", texts.ToDictionary(text => text.Key, text => text.Text));
        return data;
    });

    /// <summary>
    /// Trait and key are set before the label goes on the stage, so it shows its text from the
    /// start.
    /// </summary>
    private Label AddLabel(string key, string level)
    {
        LocalizedComponent text = new() { ClearOnEnableDisable = true };
        Label label = new(new TextStyle(SkiaSharp.SKTypeface.Default, 20, default)) { Traits = { text } };
        text.SetKeyFormat(key, level);
        _host.Stage.Add(label);
        return label;
    }

    /// <summary>
    /// Keeps the language in memory; Unknown means that nothing has been stored yet.
    /// </summary>
    private sealed class StoredLanguage : IActualLanguageProvider
    {
        public Language Language { get; set; } = Language.Unknown;

        public Language GetActualLanguage() => Language;

        public void SetActualLanguage(Language language) => Language = language;
    }
}
