/*
 * Plays through the moments at which a running game may open an offer, and checks what has to wait
 * for what. Most tests put the wheel of fortune on one placement, cause that moment by playing,
 * navigating or activating it, and step the host until dialogs appear or enough time has passed.
 * The last two look at the built-in questions and at the placements that a watched ad makes due.
 * The constructor lets the settings arrive first, since the tests then overwrite parts of them.
 */
using Ads.Abstract;
using Ads.Enums;
using Kiln;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class PlacementMomentsTests : IDisposable
{
    /// <summary>
    /// Level 40 lies above the unlock levels of 20 that the questions below are given.
    /// </summary>
    private readonly StartedGame _game = new(prepare: static () => StartedGame.BeAt(40));

    public PlacementMomentsTests() => _game.Host.StepFor(5); // until the settings are in sync

    private static BaseDialogController? Wheel => StartedGame.Dialogs.GetActiveDialog<WheelOfFortuneDialogController>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheCelebrationOfALevelWaitsForAnOffer()
    {
        OfferWheelAt(PlacementType.FinalScreenLevelComplete);
        _game.PlayLevel();
        _game.Host.StepUntil(static () => Wheel is not null);
        var celebration = StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>()!;
        // Three seconds with the wheel open give the celebration time to start wrongly; it may
        // begin only after the wheel has been closed.
        _game.Host.StepFor(3);
        Assert.False(celebration.ShowDialogAnimationIsPlaying);
        Wheel!.CloseDialog();
        _game.Host.StepUntil(() => celebration.ShowDialogAnimationIsPlaying);
    }

    [Fact]
    public void AnOfferOnTheWayBackWaitsUntilTheCloudsHaveGone()
    {
        OfferWheelAt(PlacementType.BackToMainScreenFromGameScreen);
        StartedGame.Router.ShowGameScreen(null, animated: true, forceReinit: false);
        // The way into the game has to be finished first. The wheel is still absent then, which
        // shows that the offer belongs to the way back and not to the change of screens as such.
        _game.Host.StepFor(4);
        Assert.Null(Wheel);
        StartedGame.Router.Screens[AppScreenType.Game].OnBack(force: false);
        _game.Host.StepUntil(static () => Wheel is not null);
        // Stepping stopped as soon as the wheel was there, so this looks at the very moment it
        // opened: the loading dialog must be gone by then, not some time later.
        Assert.False(StartedGame.Dialogs.IsActiveDialog<LoadingDialogController>());
    }

    [Fact]
    public void TheNextOfferOpensWhenTheFirstHasGone()
    {
        OfferWheelAt(PlacementType.ExitStore, new PlacementOffer { Id = "wheel_of_fortune", ShowNextOffer = true }, new PlacementOffer { Id = "second" });
        // The second offer opens the same kind of dialog, so a count of open dialogs is enough
        // here and no other dialog has to be set up.
        GameSettings.Instance.OffersSettings.SetsMap["second"] = new SaleOffersSet { OfferId = "second", DialogId = "WheelOfFortuneDialog" };
        Placements.Instance.Activate(PlacementType.ExitStore);
        // Each round waits, counts and then closes what is open. Closing the first offer brings
        // the second, as ShowNextOffer is set on the first; the second does not set it, so the
        // third round finds nothing.
        Assert.Equal([1, 1, 0], Enumerable.Range(0, 3).Select(_ =>
        {
            _game.Host.StepFor(2);
            int open = StartedGame.Dialogs.ActiveDialogs.Count;
            StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
            return open;
        }));
    }

    [Fact]
    public void TheNextOfferLeavesTheThanksForTheFirstAlone()
    {
        OfferWheelAt(PlacementType.ExitStore, new PlacementOffer { Id = "wheel_of_fortune", ShowNextOffer = true }, new PlacementOffer { Id = "second" });
        GameSettings.Instance.OffersSettings.SetsMap["second"] = new SaleOffersSet { OfferId = "second", DialogId = "WheelOfFortuneDialog" };
        Placements.Instance.Activate(PlacementType.ExitStore);
        _game.Host.StepFor(2);
        Wheel!.CloseDialog();
        // Opened right after the wheel has closed, while the second offer is still waiting. The
        // three seconds that follow are longer than that offer needed in the test above, so it is
        // the thanks that hold it back.
        BaseDialogController thanks = StartedGame.Dialogs.ShowNoAdsPurchasedDialog()!;
        _game.Host.StepFor(3);
        Assert.Equal([thanks], StartedGame.Dialogs.ActiveDialogs);
        thanks.CloseDialog();
        // The waiting offer was postponed and not dropped: it comes once the thanks are closed.
        _game.Host.StepUntil(static () => Wheel is not null);
    }

    /// <summary>Their own settings are the only switch.</summary>
    [Fact]
    public void QuestionsThatAreSwitchedOnHaveTheirMoments()
    {
        (string Id, PlacementType Moment)[] questions =
        [
            ("rate_us", PlacementType.BackToMainScreenFromGameScreen),
            ("offline", PlacementType.GameScreenLevelStart),
            ("offline", PlacementType.GameScreenLevelReopen),
            ("no_ads", PlacementType.MainScreenGameStart),
        ];
        // Set before both rounds of checks, so that the settings changed in between are what makes
        // the difference, and not the lost connection.
        _game.Host.Device.Reachability = Reachability.None;
        Assert.All(questions, question => Assert.DoesNotContain(question.Id, OffersAt(question.Moment)));
        GameSettings settings = GameSettings.Instance;
        settings.RateUsSettings.CompletedLevel = 20;
        (settings.OfflineModeSettings.Enabled, settings.OfflineModeSettings.CheckAtLevelStart, settings.OfflineModeSettings.CheckAtLevelStartUnlockLevel) = (true, true, 20);
        settings.NoAdsPromoSettings.Enabled = true;
        Assert.All(questions, question => Assert.Contains(question.Id, OffersAt(question.Moment)));
        Assert.DoesNotContain("no_ads", OffersAt(PlacementType.MainScreenGameStart)); // once a week

        // Activates the moment four times and closes what opened after each, so an offer that
        // comes behind others can still turn up among the ids.
        static string[] OffersAt(PlacementType moment) => [.. Enumerable.Range(0, 4).Select(_ =>
        {
            string id = Placements.Instance.Activate(moment, out BaseDialogController? _, repeatedActivation: true, actualOrders: null);
            StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
            return id;
        })];
    }

    [Fact]
    public void AnAdThatWasWatchedMakesItsOwnMomentInPlaceOfThePlainOne()
    {
        var ad = (BaseAdPlacement)AdsManager.Instance.GetPlacement(AdConst.FullscreenLevelComplete)!;
        Placements.Instance.MarkAsReady(PlacementType.FinalScreenLevelComplete);
        // An ad that did not come changes nothing: the plain moment marked above stays the one
        // that is due.
        ad.OnResultChange(AdResults.NoAdvertise);
        Assert.Equal([PlacementType.FinalScreenLevelComplete], Due());
        ad.OnResultChange(AdResults.Success);
        // The expected order is that of the enum's values, because Due walks through them. The
        // plain final screen moment is still due beside the two new ones.
        Assert.Equal(
            [PlacementType.MainScreenLevelCompleteWithInterstitial, PlacementType.FinalScreenLevelCompleteWithInterstitial, PlacementType.FinalScreenLevelComplete],
            Due());
        // Going to the final screen uses up both final screen moments, the plain one too, and
        // leaves the one for the main screen.
        PlacementsHelper.ActivateOnFromGameScreenToFinalScreenTransition();
        Assert.Equal([PlacementType.MainScreenLevelCompleteWithInterstitial], Due());
        PlacementsHelper.MarkAsActivatedInterstitialPlacements();
        Assert.Empty(Due());
    }

    /// <summary>Of those that wait for something.</summary>
    private static IEnumerable<PlacementType> Due() => Enum.GetValues<PlacementType>().Where(static type =>
        type is not (PlacementType.None or PlacementType.MainScreenGameStart or PlacementType.BackToMainScreenFromBackground or PlacementType.ExitStore)
        && Placements.Instance.CanActivateByPlacementRules(type));

    /// <summary>
    /// Replaces the whole order of the moment, so offers configured there before do not interfere.
    /// Without offers given, the wheel is the single one. Call it before the moment occurs.
    /// </summary>
    private static void OfferWheelAt(PlacementType moment, params PlacementOffer[] offers) =>
        GameSettings.Instance.PlacementsSettings.ActualOrders[moment] = new PlacementOrder
        {
            PlacementType = moment.ToString(),
            Offers = offers.Length > 0 ? [.. offers] : [new PlacementOffer { Id = "wheel_of_fortune" }],
        };
}
