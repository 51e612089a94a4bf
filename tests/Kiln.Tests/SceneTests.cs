/*
 * Checks what a scene does when it is opened, loaded, fails to build or is unloaded. Each test
 * builds its own HeadlessHost and drives it by hand with Step or StepUntil, since loads and
 * unloads finish during frames. Spy nodes write their moments into a list and Marker nodes count
 * how often they were enabled.
 */
namespace Kiln.Tests;

public sealed class SceneTests
{
    [Fact]
    public void ALoadedSceneWaitsAtItsGate()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        Scene intro = host.Scenes.Open("IntroScene", () => new Spy("logo", told));
        Assert.Equal("logo created, logo enabled", told.Take());

        SceneLoad game = host.Scenes.Load("GameScene", () => new Spy("screens", told), () => new Marker());
        host.Step(10);
        // The logo goes on telling its frames meanwhile; without them an empty list proves that
        // the waiting scene's node was not even created.
        told.RemoveAll(static moment => moment.StartsWith("logo"));
        Assert.Empty(told);
        Assert.Equal((SceneLoad.ReadyProgress, intro), (game.Progress, host.Scenes.Active));

        game.MayActivate = true;
        host.StepUntil(() => game.Done.IsCompleted);
        Assert.StartsWith("screens created, screens enabled", told.Take());
        Assert.Equal((1, intro), (game.Progress, host.Scenes.Active));
    }

    [Fact]
    public void ASceneThatCannotBeBuiltLeavesNothingBehind()
    {
        using HeadlessHost host = new() { Failed = static _ => { } };
        // The first factory succeeds and the second throws, so a half-built scene has to be taken
        // down.
        SceneLoad load = host.Scenes.Load("GameScene", static () => new Marker(), static () => throw new InvalidOperationException("broken"));
        host.Step(5);
        Assert.Equal((true, true, null), (load.Done.IsFaulted, load.Scene.IsDestroyed, host.Scenes.Find("GameScene")));
    }

    [Fact]
    public void WhatWasKeptOrMovedOutlivesItsScene()
    {
        using HeadlessHost host = new();
        Marker kept = new(), background = new(), left = new();
        Scene intro = host.Scenes.Open("IntroScene", () => kept, () => background, () => left);
        Scene game = host.Scenes.Open("GameScene");
        host.Scenes.Kept.Add(kept);
        game.Add(background);
        Task unloaded = host.Scenes.Unload("IntroScene");
        Assert.True(left.IsLive, "A scene may ask for its own end and finish what it does.");
        host.StepUntil(() => unloaded.IsCompleted);
        Assert.Equal((game, true), (host.Scenes.Active, intro.IsDestroyed));
        Assert.Equal((true, true, false), (kept.IsLive, background.IsLive, left.IsLive));
        // One waking each: changing the parent must not enable a node a second time.
        Assert.Equal((1, 1), (kept.Wakings, background.Wakings));
        Assert.Equal([background], game.Children);
    }

    internal sealed class Marker : Node
    {
        public int Wakings { get; private set; }

        protected override void OnEnabled() => Wakings++;
    }
}
