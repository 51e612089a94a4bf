/*
 * Checks when interstitials and banners may appear: the delays between ads, the first session, the
 * unlock level, a missing network, a player who has paid, and the room a banner takes on the game
 * screen. The constructor starts a game on scripted ads and sets known limits, which the tests
 * then approach from both sides by moving the last show times or the calendar. The ads go through
 * ScriptedAds, which ends an ad only when a test calls End and otherwise just notes which banner
 * was asked for.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Platform.Advertising;

namespace Norvale.Tests;

public sealed class AdPacingTests : IDisposable
{
    private const string StartLevel = AdConst.FullscreenStartLevel;

    private readonly HeadlessHost _host = new();
    /// <summary>
    /// Constructing it puts its mediation into OutsideServices.Current, so it has to exist before
    /// the constructor body starts the game. Field initialisers run in the order written, after the
    /// host's.
    /// </summary>
    private readonly ScriptedAds _ads = new();
    private readonly StartedGame _game;

    public AdPacingTests()
    {
        _game = new StartedGame(_host, static () => StartedGame.BeAt(30));
        Settings.AvailableInterstitialPlacements = [StartLevel];
        (Settings.InterstitialUnlockLevelId, Settings.BannerUnlockLevelId) = (0, 0);
        (Settings.InterstitialDelay, Settings.InterstitialDelayAfterRewarded) = (TimeSpan.FromSeconds(60), TimeSpan.FromSeconds(90));
        Settings.FirstSessionInterstitialDelay = Settings.FirstSessionBannerDelay = TimeSpan.FromMinutes(5);
        // Any session but the first keeps the five minute first-session delays out of the way;
        // InterstitialsKeepTheirDistance goes back to session 1 to try them.
        Player.SessionNumber = 2;
        ConfiguredGame.Keep(Settings);
    }

    private static AdvertisingSettings Settings => GameSettings.Instance.AdvertisingSettings;

    private static SettingsData Player => PlayerInventory.Instance.LocalPlayerData.Settings;

    private DateTime Now => _host.Clock.LocalNow;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void InterstitialsKeepTheirDistance()
    {
        Assert.True(AdPlacements.InterstitialCanShow(StartLevel));
        Assert.False(AdPlacements.InterstitialCanShow(AdConst.FullscreenLevelComplete)); // not on the list
        // The limit is inclusive: with a delay of 60 s, an ad 59 s ago still blocks the next and
        // one 60 s ago does not.
        AdPlacements.LastInterstitialShowTime = Now.AddSeconds(-59);
        Assert.False(AdPlacements.InterstitialCanShow(StartLevel));
        AdPlacements.LastInterstitialShowTime = Now.AddSeconds(-60);
        Assert.True(AdPlacements.InterstitialCanShow(StartLevel));
        // The pause after a rewarded ad is checked on its own. The last interstitial is already 60
        // s old, yet 89 s after a rewarded ad is too soon and 90 s is enough.
        AdPlacements.LastRewardedShowTime = Now.AddSeconds(-89);
        Assert.False(AdPlacements.InterstitialCanShow(StartLevel));
        AdPlacements.LastRewardedShowTime = Now.AddSeconds(-90);
        Assert.True(AdPlacements.InterstitialCanShow(StartLevel));

        Player.SessionNumber = 1;
        // The session start is kept in UTC, while the show times above are local. After 4.9
        // minutes the first session still holds ads back, after 5 it does not.
        AdPlacements.SessionStartTime = _host.Clock.UtcNow.AddMinutes(-4.9);
        Assert.False(AdPlacements.InterstitialCanShow(StartLevel));
        AdPlacements.SessionStartTime = _host.Clock.UtcNow.AddMinutes(-5);
        Assert.True(AdPlacements.InterstitialCanShow(StartLevel));
        // BeAt(30) makes the ads report level 29, so an unlock level of 30 has not been reached.
        Settings.InterstitialUnlockLevelId = 30;
        Assert.False(AdPlacements.InterstitialCanShow(StartLevel));
    }

    [Fact]
    public void AnAdThatWasDueIsRememberedWithoutANetwork()
    {
        _host.Device.Reachability = Reachability.None;
        AdsManager.Instance.OfferInterstitial(StartLevel);
        // LastTryStatus tells whether an ad was due, not whether it was shown. The first offer
        // counts as a try even offline, so the second one, made at once, comes too early.
        Assert.True(AdPlacements.LastTryStatus);
        AdsManager.Instance.OfferInterstitial(StartLevel);
        Assert.False(AdPlacements.LastTryStatus);
        _host.Calendar.SetUtcNow(_host.Clock.UtcNow.AddSeconds(60));
        // This placement is not on the list, so it is refused although 60 s have passed. The
        // refusal must not restart the delay, or the offer after it would fail too.
        AdsManager.Instance.OfferInterstitial(AdConst.FullscreenLevelComplete);
        Assert.False(AdPlacements.LastTryStatus);
        AdsManager.Instance.OfferInterstitial(StartLevel);
        Assert.True(AdPlacements.LastTryStatus);
    }

    [Fact]
    public void WhoPaysSeesNeitherInterstitialsNorBanners()
    {
        // Without this wait the check below could pass merely because nothing had loaded yet.
        ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(StartLevel)!.CanShow);
        Assert.True(AdsManager.Instance.GetPlacement(AdConst.BannerGameScreen)!.CanShow);
        PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds = true;
        Assert.DoesNotContain(AdsManager.Instance.Placements.Values, static placement => placement.AdType != global::Ads.Enums.AdTypes.Rewarded && placement.CanShow);
        Assert.True(AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!.CanShow);
    }

    [Fact]
    public void AnAdMayComeBeforeALevel()
    {
        ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(StartLevel)!.CanShow);
        _host.Tap(_host.Stage.Find<PlayGameButton>()!);
        // An interstitial that is not watched to its end must still let the level open.
        _ads.End(_host, isWatched: false);
        ScriptedAds.WaitUntil(_host, static () => StartedGame.Router.CurrentScreen == AppScreenType.Game && !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(1, _ads.Breaks);
        Assert.Contains("lvl:29", _ads.Mediation.Interstitial.CustomData + AdsManager.Instance.GetExtraData());

        Assert.False(AdPlacements.InterstitialCanShow(StartLevel)); // the pause after it has begun
        _host.Calendar.SetUtcNow(_host.Clock.UtcNow.AddSeconds(60));
        Assert.True(AdPlacements.InterstitialCanShow(StartLevel));
        // With this set, one tap on the button leads straight to the ad that End waits for.
        GameSettings.Instance.GameScreenRewardedButtonSettings.IsConfirmationDialogShown = true;
        GameScreenRewardedButton coins = Norvale.Tests.Player.Screen.GameScreenRewardedButton;
        ScriptedAds.WaitUntil(_host, () => coins.IsEnable);
        _host.Tap(coins);
        _ads.End(_host, isWatched: true);
        _host.Step();
        Assert.False(AdPlacements.InterstitialCanShow(StartLevel)); // so has the one after an ad that was asked for
    }

    [Fact]
    public void TheBoardMakesRoomForABanner()
    {
        OpenLevel();
        Assert.Equal(BannerPlace.BottomCenter, _ads.Banner);
        Assert.True(StartedGame.Router.IsNeedShowedBanner);
        // A dialog takes the banner away, and closing the dialog brings it back without the level
        // being opened again.
        StartedGame.Dialogs.ShowExitDialog();
        Assert.Null(_ads.Banner);
        _host.StepFor(1);
        StartedGame.Dialogs.CloseLastActiveDialog();
        _host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal(BannerPlace.BottomCenter, _ads.Banner);
        // ScriptedAds only notes the place and draws nothing, so the real ad screen is used to get
        // a banner whose bounds can be measured.
        new AdScreen().ShowBanner(BannerPlace.BottomCenter);
        _host.Step(2);
        Assert.Empty(ScreenFaults.Find(_host));
        _host.Resize(_host.Pixels / 2); // the banner stays as large as it is
        _host.Step(2);
        // World y grows upwards, so the top edge of the banner has to stay below the bottom edge
        // of the letters.
        Assert.True(_host.Stage.FindAll<AdBanner>().Single().WorldBounds.Max.Y < global::Norvale.Tests.Player.Screen.AlphabetController.WorldBounds.Min.Y);
        StartedGame.Router.ShowMainScreen(MainScreenPanel.MainMenu, animated: false, forceReinit: false);
        Assert.Null(_ads.Banner);
    }

    private void OpenLevel()
    {
        // An empty list refuses every interstitial, so no ad comes between the menu and the level.
        Settings.AvailableInterstitialPlacements = [];
        StartedGame.Router.ShowGameScreen(null, animated: true, forceReinit: false);
        _host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Game && !StartedGame.Dialogs.HasActiveDialog());
        _host.StepFor(1);
    }
}
