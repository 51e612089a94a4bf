using Norvale.Services.Analytics;

namespace Norvale.Screens;

public static class ScreensHelper
{
    /// <summary>A screen by its class; null while there is no router.</summary>
    public static T? GetScreen<T>(AppScreenType screenType) where T : BaseScreenController =>
        ScreensRouter.IsNull ? null : ScreensRouter.Instance.Screens.GetValueOrDefault(screenType) as T;

    /// <summary>From a completed level into the next one.</summary>
    public static void GoOnToNextLevel()
    {
        AnalyticsController.LevelOpenSource = "final_screen";
        ScreensRouter.Instance.ShowGameScreen(null, animated: false, forceReinit: true);
    }
}
