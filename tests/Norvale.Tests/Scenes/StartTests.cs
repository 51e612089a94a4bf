using Kiln;
using Norvale.Scenes;
using Norvale.Screens;
using Scene = Norvale.Scenes.Scene;

namespace Norvale.Tests.Scenes;

public sealed class StartTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TheFirstScreenIsReachedAndTheFirstSceneIsGone()
    {
        Game.Start(_host);
        _host.StepUntil(() => !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady);
        Assert.Equal(Scene.Game, _host.Scenes.Active!.Name);
        Assert.Null(_host.Scenes.Find(Scene.Intro));
    }
}
