/*
 * Checks what the main screen offers the player: the icon of a running offer, the caption of the
 * play button and the icon for a game without ads. The tests change settings or progress in a
 * started game, then let the screen catch up by stepping the host, by finishing a settings update
 * or by switching the screen off and on. The last is needed where icons are arranged only when the
 * screen appears.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class MainScreenTests
{
    [Fact]
    public void ARunningOfferCountsDownBesideTheOtherDoors()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(60));
        MainScreenController main = (MainScreenController)StartedGame.Router.Screens[AppScreenType.Main];
        Assert.Null(main.Find<LongTermOfferMainMenu>());
        GameSettings.Instance.OffersSettings.ActivateOffer("harbour_sale", "MainScreenGameStart", out _);
        game.Host.StepFor(2);
        LongTermOfferMainMenu icon = main.Find<LongTermOfferMainMenu>()!;
        Assert.Contains("1d\u200423h", icon.FindAll<Kiln.Label>().Select(static label => label.Text));
        Assert.Empty(ScreenFaults.Find(game.Host));

        using StartedGame later = new(game.Host.Restart(TimeSpan.FromHours(47.9)));
        icon = StartedGame.Router.Screens[AppScreenType.Main].Find<LongTermOfferMainMenu>()!;
        Assert.StartsWith("00:05:", icon.Find<EntryCard>()!.FindAll<Kiln.Label>()[^1].Text);
    }

    [Fact]
    public void WhoHadSeenAllCountriesIsLedToTheNewOnes()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(16));
        ChaptersSettings settings = GameSettings.Instance.ChaptersSettings;
        Dictionary<int, ChapterInfo> all = settings.Chapters;
        GameLevelData progress = GameLevelData.Current;
        progress.AreAllAvailableChaptersCompleted = true;
        // With only the first chapter's 15 levels, a player at level 16 has nothing new left and
        // gets a repeated level.
        Travel(new() { [1] = all[1] }); // of 15 levels
        PlayGameButton play = StartedGame.Router.Screens[AppScreenType.Main].Find<PlayGameButton>()!;
        Assert.Equal("Play on", play.Caption!.Text);
        Assert.True(new LevelInfo(progress.GetCurrentGameLevelId(), LevelInfo.LevelType.None).IsRepeatLevel);

        Travel(all);
        Assert.Equal("Level 16", play.Caption.Text);
        game.Host.Tap(play);
        game.Host.StepUntil(static () => StartedGame.Dialogs.IsActiveDialog<NewChapterBackgroundDialog>());
        new SensiblePlayer(game.Host).FindAWord();
        // LevelId counts from zero, so 15 is the level that the button calls "Level 16".
        Assert.Equal((15, false), (Player.Screen.LevelInfo.LevelId, Player.Screen.LevelInfo.IsRepeatLevel));

        // The play button changes its caption only after the update has run to its end, so the
        // host steps until then.
        void Travel(Dictionary<int, ChapterInfo> chapters)
        {
            settings.Chapters = chapters;
            ConfiguredGame.Keep(settings);
            game.Host.StepUntil(GameSettings.Instance.Update());
        }
    }

    [Fact]
    public void TheWayToAGameWithoutAdsShowsFromItsFirstOfferToItsPurchase()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(60));
        MainScreenController main = (MainScreenController)StartedGame.Router.Screens[AppScreenType.Main];
        NoAdsPromoSettings settings = GameSettings.Instance.NoAdsPromoSettings;
        (settings.Enabled, settings.ShowStickerIcon) = (true, true);
        Assert.False(IsShown());
        GameLogic.Instance.NoAdsPromo.OnNoAdsPromoDisabled();
        Assert.True(IsShown());

        NoAdsPromoIconView icon = main.Find<NoAdsPromoIconView>()!;
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
        PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds = true;
        GameLogic.Instance.NoAdsPromo.OnNoAdsPromoDisabled();
        // The icon fetched before is checked first, as it must vanish at once; IsShown makes the
        // screen appear again and would hide the difference.
        Assert.Equal(0, icon.Alpha);
        Assert.False(IsShown());

        // The icons are arranged whenever the screen appears.
        bool IsShown()
        {
            (main.Active, main.Active) = (false, true);
            return main.Find<NoAdsPromoIconView>() is not null;
        }
    }
}
