using Norvale.Dialogs;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class ScreensRouterTests
{
    [Fact]
    public void CloudsHideTheSwitchFromOneScreenToAnother()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(level: 30));
        ScreensRouter router = StartedGame.Router;
        List<AppScreenType> states = [];
        router.OnStateChanged += () => states.Add(router.CurrentGameState);
        BaseScreenController screen = router.Screens[AppScreenType.Main];
        router.ShowMainScreen(MainScreenPanel.MainMenu, animated: true, forceReinit: false);
        Assert.True(StartedGame.Dialogs.IsActiveDialog<LoadingDialogController>());
        game.Host.StepFor(0.2f);
        Assert.True(screen.Active);
        Assert.Empty(states);
        game.Host.StepUntil(() => states.Count > 0);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal([AppScreenType.Main], states);
        Assert.True(screen.Active);
        Assert.False(router.IsCovered);
    }
}
