using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;

namespace Norvale.Screens;

// A screen that cannot be opened must not leave the player in front of a dead one.
public sealed partial class ScreensRouter
{
    /// <summary>Opens a screen. A level that fails is tried once more without what was saved of it; then the way leads to the menu.</summary>
    private void Enter(BaseScreenController screen)
    {
        if (TryEnter(screen) is null || screen.AppScreenType != AppScreenType.Game)
        {
            return;
        }
        GameLevelData.Current.CrosswordState = "";
        if (TryEnter(screen) is { } failure)
        {
            TurnBack(failure);
        }
    }

    /// <returns>What kept the screen from opening, or null.</returns>
    private Exception? TryEnter(BaseScreenController screen)
    {
        try
        {
            EnterState(screen.AppScreenType);
            screen.Open();
            screen.BeforeShow();
            return null;
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            Guard.Run(screen, static screen => screen.BeforeHide());
            Leave(screen);
            return failure;
        }
    }

    /// <summary>The current screen begins to live. A level that fails at that leads back to the menu.</summary>
    private void ShowCurrent(bool withFade)
    {
        BaseScreenController screen = Screens[_currentScreen.Value];
        try
        {
            screen.Show(false, withFade);
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            if (screen.AppScreenType == AppScreenType.Game)
            {
                Guard.Run(screen, static screen => screen.BeforeHide());
                Leave(screen);
                TurnBack(failure);
                Guard.Run(Screens[AppScreenType.Main], static menu => menu.Show(false, false));
            }
        }
    }

    private void TurnBack(Exception failure)
    {
        RemoteConfigManager.Instance.Net.LeaveAside(failure);
        GameSettings.Instance.Update().Forget();
        TryEnter(Screens[AppScreenType.Main]);
        AudioController.Instance.TransitBackgroundMusic(ScreenTransitionType.GameToMain);
        DialogsHelper.Notification.LevelNotAvailable();
    }

    private static void Leave(BaseScreenController screen)
    {
        Guard.Run(screen, static screen => screen.Hide());
        Guard.Run(screen, static screen => screen.Close());
    }
}
