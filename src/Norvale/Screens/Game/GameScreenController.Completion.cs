using Kiln;
using Norvale.Dialogs;
using Norvale.Services.Ads;
using Norvale.Services.Animation;
using Norvale.Tutorials;

namespace Norvale.Screens;

// The last word is found.
public sealed partial class GameScreenController
{
    private const float FinishDelay = 0.05f, LongestFlight = 12, AdDelay = 0.5f, DialogDelay = 1.25f, BoardFadeTime = 0.3f;

    public void CheckGameState()
    {
        // Left in the same moment, the level is over when the player comes back.
        if (State != GameState.Complete && !_isLeaving && CrosswordController.IsAllWordsGuessed())
        {
            State = GameState.Complete;
            AlphabetController.HideTutorial();
            ScreensRouter.Instance.LockWhile(FinishGame(), LongestFlight * 2).Forget();
        }
    }

    /// <summary>Letters and hints that are still on their way arrive first. Whatever fails here, the player can go on.</summary>
    private async Task FinishGame()
    {
        Guard.Run(GlobalChapterBackgroundView.Instance, static scenery => scenery.PrepareCover());
        await Wait.RealSeconds(FinishDelay);
        await Wait.Frame();
        await Task.WhenAny(
            Wait.Until(static () => !AnimationController.Instance.HaveAnimationsInStream(AnimationStreamType.Game)), Wait.RealSeconds(LongestFlight));
        LevelFinish finish = new(CrosswordController);
        Guard.Run(this, static screen => screen.EndHelp());
        Guard.Run(finish, static finish => finish.Count());
        Guard.Run(finish, static finish => finish.Report());
        await Wait.Seconds(AdDelay);
        Guard.Run(AdsManager.Instance, static ads => ads.OfferInterstitial(AdConst.FullscreenLevelComplete));
        await Wait.Seconds(DialogDelay);
        if (finish.ShowDialog() is { } dialog)
        {
            await MakeRoomFor(dialog);
        }
        else
        {
            ScreensHelper.GoOnToNextLevel();
            ScreensRouter.Instance.OnLoadingDialogClosed();
        }
    }

    private void EndHelp()
    {
        _gameProcessors.ForEach(static processor => processor.OnLevelComplete());
        _levelTutorialsController?.ResetSavedTutorialData();
        _levelTutorialsController?.ReleaseLevelTutorial();
        TutorialsController.Instance.HideAll();
    }

    /// <returns>Completes when the dialog has come in.</returns>
    private Task MakeRoomFor(LevelCompleteDialogController dialog)
    {
        TaskCompletionSource isOpen = new();
        DialogsManager.Instance.TryCloseNotification(); // of the level; what the player must know now comes after it
        dialog.OnOpen += _ => isOpen.TrySetResult();
        dialog.OnCloseStart += _ => _view.FadeTo(1, BoardFadeTime);
        dialog.OnClose += static _ => ScreensRouter.Instance.OnLoadingDialogClosed();
        _view.FadeTo(0, BoardFadeTime);
        AlphabetController.ComboController.ResetEffects(withAnimation: false);
        BannerSwitchDialogComponent.HideBanner();
        CrosswordController.OnLevelComplete();
        return isOpen.Task;
    }
}
