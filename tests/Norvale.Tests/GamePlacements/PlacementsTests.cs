/*
 * Tests how Placements picks an offer when a moment is activated: shows and skips, priorities,
 * turns, delays, cooldowns and conditions. A test writes an order into the settings shared with
 * the object, then activates the moment several times and compares the ids as one string, with a
 * dash where nothing was chosen. Time for delays comes from a clock set by hand, while the game
 * around it runs in a headless host.
 */
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Segmentation;
using Quenmark.Timewatch.Interfaces;

namespace Norvale.Tests;

public sealed class PlacementsTests : IDisposable
{
    private const PlacementType Moment = PlacementType.ExitStore;

    private readonly StartedGame _game = new(prepare: static () => StartedGame.BeAt(5));
    /// <summary>
    /// Stands still until a test moves it, even while the host is stepped.
    /// </summary>
    private readonly ManualClock _clock = new();
    private readonly OffersSettings _offers = new();
    private readonly PlacementsSettings _settings = new();
    private Placements _placements;

    public PlacementsTests()
    {
        // The data of orders outlives a Placements object, so it is cleared before the first one
        // is created, or tests would continue each other's rhythm.
        Placements.ResetOrdersData();
        foreach (string id in (string[])["a", "b", "c"])
        {
            SaleOffersSet set = new() { OfferId = id, BuyCount = 1, WebFilesContainer = new([]) };
            _offers.SetsMap[id] = set;
        }
        _placements = Create();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Zero shows count as one: with two skips the pattern is a--. With two shows, zero skips give
    /// the same pattern as one skip. When offers take turns that pause falls away, so a lone offer
    /// comes each time.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, "aaaa")]
    [InlineData(0, 2, false, "a--a--a")]
    [InlineData(2, 1, false, "aa-aa-a")]
    [InlineData(2, 0, false, "aa-aa-a")]
    [InlineData(2, 0, true, "aaaaaa")]
    public void AnOfferKeepsItsRhythmOfShowsAndSkips(int shows, int skips, bool takesTurns, string expected)
    {
        Order(takesTurns, new PlacementOffer { Id = "a", ShowsCount = shows, SkipsCount = skips });
        Assert.Equal(expected, ActivateTimes(expected.Length));
    }

    [Fact]
    public void HigherPrioritiesComeFirstAndEqualOnesInTheirOrder()
    {
        Order(false, new PlacementOffer { Id = "missing", Priority = 9 }, new PlacementOffer { Id = "b" }, new PlacementOffer { Id = "a", Priority = 1, SkipsCount = 1 }, new PlacementOffer { Id = "c" });
        // The unknown id is passed over despite its priority of 9. Then a comes first and skips
        // every second time, when b steps in; c has the same priority as b but stands later and
        // gets no turn.
        Assert.Equal("abab", ActivateTimes(4));
    }

    [Fact]
    public void TurnsGoOnAfterARestart()
    {
        Order(true, new PlacementOffer { Id = "a" }, new PlacementOffer { Id = "b", ShowsCount = 2 }, new PlacementOffer { Id = "c", Priority = -1 });
        Assert.Equal("ab", ActivateTimes(2));
        // Has to be read before the reset and put back before Create, so that the new object finds
        // the old position.
        string saved = DataServices.Local.GetString("_PlacementsData");
        Placements.ResetOrdersData();
        DataServices.Local.SetString("_PlacementsData", saved);
        _placements = Create();
        // The whole run is abbabb, cut in the middle of b's two shows. A lost position would start
        // again with a.
        Assert.Equal("babb", ActivateTimes(4));
    }

    [Fact]
    public void ADelayHoldsBackOthersAndACooldownOnlyItsOwn()
    {
        Order(
            false,
            new PlacementOffer { Id = "a", Delay = TimeSpan.FromMinutes(10), Cooldown = TimeSpan.FromHours(1) },
            new PlacementOffer { Id = "b" },
            new PlacementOffer { Id = "c", IgnoreDelay = true });
        // The delay of a blocks b for ten minutes, but c ignores it. At exactly 10 minutes b is
        // free and stands before c, while a still cools down; at exactly 60 minutes a is back.
        Assert.Equal("acc", ActivateTimes(3));
        _clock.UtcNow += TimeSpan.FromMinutes(10);
        Assert.Equal("bb", ActivateTimes(2));
        _clock.UtcNow += TimeSpan.FromMinutes(50);
        Assert.Equal("a", ActivateTimes(1));
    }

    [Fact]
    public void AConditionChoosesThePlayerAndASlipInItExcludesEverybody()
    {
        Order(
            false,
            new PlacementOffer { Id = "a", Condition = "[levelid] +" },
            new PlacementOffer { Id = "b", Condition = "[levelid] > 100" },
            new PlacementOffer { Id = "c", Condition = "[levelid] < 100" });
        // The player is at level 5, so the condition of b fails and that of c holds; the
        // incomplete one of a counts as not met.
        Assert.Equal("c", ActivateTimes(1));
    }

    [Fact]
    public void TheMomentIsOverAlsoWhenNothingOpens()
    {
        // No order exists for this moment, so the empty id is certain, and yet the activation has
        // to use the moment up.
        _placements.MarkAsReady(PlacementType.BackToMainScreenFromGameScreen);
        Assert.Equal("", _placements.Activate(PlacementType.BackToMainScreenFromGameScreen));
        Assert.False(_placements.CanActivateByPlacementRules(PlacementType.BackToMainScreenFromGameScreen));
    }

    private Placements Create()
    {
        PlacementsActivationRegulator regulator = new();
        // Setup is stepped by the host and has to be finished before Placements gets the
        // regulator.
        _game.Host.StepUntil(regulator.Setup());
        return new Placements(regulator, DataServices.Local, _clock, Segment.Instance, _settings, _offers);
    }

    /// <summary>
    /// Works after Placements has been created, since both hold the same settings object.
    /// </summary>
    private void Order(bool takesTurns, params PlacementOffer[] offers) => _settings.ActualOrders[Moment] =
        new PlacementOrder { PlacementType = Moment.ToString(), IsSavePosition = takesTurns, Offers = [.. offers] };

    private string ActivateTimes(int count) => string.Concat(Enumerable.Range(0, count).Select(_ =>
    {
        string id = _placements.Activate(Moment);
        // Closes the dialog and lets a second pass, so that the next activation does not meet the
        // one before.
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        _game.Host.StepFor(1);
        return id.Length > 0 ? id : "-";
    }));

    private sealed class ManualClock : ITimeWatchService
    {
        public DateTime UtcNow { get; set; } = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
    }
}
