/*
 * Compares the state of saving with what was told last, in each frame, and shows a notification
 * when there is something new to tell. It remembers both the problem and the screen state of the
 * previous frame, so that one event gives one notification.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Services.Localization;

namespace Norvale.Scenes;

/// <summary>Tells the player when progress cannot be saved, and again after each level as long as it is so.</summary>
public sealed class SavingProblemNotice : Node
{
    private const float Seconds = 6;

    private SavingProblem _toldProblem;
    private AppScreenType _toldIn;

    /// <summary>The problem in the player's words; null when everything is saved.</summary>
    public static string? Text
    {
        get
        {
            string? key = Host.Current.Preferences.Problem switch
            {
                SavingProblem.None => null,
                SavingProblem.DiskFull => LocalizationKeys.InfoSavingDiskFullKey,
                SavingProblem.FolderLocked => LocalizationKeys.InfoSavingFolderLockedKey,
                _ => LocalizationKeys.InfoSavingFailedKey,
            };
            return key is null ? null : Extensions.Localization.Localization.Instance.Controller.Get(key);
        }
    }

    protected override void OnFrame(float seconds)
    {
        SavingProblem problem = Host.Current.Preferences.Problem;
        // Returns without remembering anything, so a problem that arose during loading is told in
        // the first frame after the screen is ready.
        if (ScreensRouter.IsNull || !ScreensRouter.Instance.IsScreenReady)
        {
            return;
        }
        AppScreenType state = ScreensRouter.Instance.CurrentGameState;
        // True only in the frame in which the state turns to Final, not while the finished level's
        // dialog stays open.
        bool isLevelOver = state == AppScreenType.Final && _toldIn != AppScreenType.Final;
        // A lasting DiskFull is told once and then at each level's end. If it goes away and comes
        // back, it counts as new, because None was remembered in between.
        if (problem != SavingProblem.None && (problem != _toldProblem || isLevelOver))
        {
            DialogsManager.Instance.ShowNotification(Text!, Seconds);
        }
        (_toldProblem, _toldIn) = (problem, state);
    }
}
