using Kiln;
using Norvale.Dialogs;
using Norvale.Scenes;
using Norvale.Screens;

namespace Norvale.Tests.Scenes;

/// <summary>The whole game, played without a window from the moment at which the first screen is there.</summary>
internal sealed class StartedGame : IDisposable
{
    /// <param name="prepare">Runs before the game begins: a player with a history.</param>
    public StartedGame(HeadlessHost? host = null, Action? prepare = null)
    {
        Host = host ?? new HeadlessHost();
        prepare?.Invoke();
        Game.Start(Host);
        Host.StepUntil(static () => !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady);
        Host.StepFor(1.5f); // the loading screen fades, and the lock goes with it
    }

    public HeadlessHost Host { get; }

    public static DialogsManager Dialogs => DialogsManager.Instance;

    public static ScreensRouter Router => ScreensRouter.Instance;

    public void Dispose() => Host.Dispose();
}
