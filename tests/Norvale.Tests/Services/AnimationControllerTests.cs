/*
 * Checks in which order an AnimationController plays tweens that are queued in a stream or added
 * in parallel, and when it tells that the stream ran out. Each named tween writes a line to
 * _events as it begins and another as it completes, and the controller's event adds its own, so
 * one list holds the whole sequence. Time moves as far as the host is stepped.
 */
using Kiln;
using Norvale.Services.Animation;

namespace Norvale.Tests;

public sealed class AnimationControllerTests : IDisposable
{
    private const AnimationStreamType Game = AnimationStreamType.Game;

    private readonly HeadlessHost _host = new();
    private readonly AnimationController _animations = new();
    private readonly List<string> _events = [];

    public AnimationControllerTests()
    {
        _host.StepUntil(_animations.Setup());
        _animations.EventStreamRunOutAndEmpty += stream => _events.Add($"{stream} ran out");
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ParallelAnimationsPlayTogetherAndTheLastOneRunsOut()
    {
        Play("a", 1).AddToStreamParallel(Game);
        Play("b", 2).AddToStreamParallel(Game);
        _host.StepFor(1.5f);
        Assert.Equal(["a begins", "b begins", "a"], _events);
        _host.StepFor(1);
        Assert.Equal(["b", "Game ran out"], _events[3..]);
        Assert.False(_animations.HaveAnimationsInStream(Game));
    }

    [Fact]
    public void AQueuedAnimationWaitsForTheParallelOnes()
    {
        Play("parallel", 1).AddToStreamParallel(Game);
        Play("a", 0.5f).AddToStream(Game);
        Play("b", 0.5f).AddToStream(Game);
        // One after another the three need 1 + 0.5 + 0.5 = 2 seconds, so 3 leave room for the
        // frames between them.
        _host.StepFor(3);
        Assert.Equal(["parallel begins", "parallel", "a begins", "a", "b begins", "b", "Game ran out"], _events);
    }

    [Fact]
    public void APausedStreamGoesOnWithItsParallelAnimationsFirst()
    {
        Play("a", 1).AddToStream(Game);
        _host.StepFor(0.5f);
        Play("parallel", 1).AddToStreamParallel(Game);
        _host.StepFor(0.25f);
        _animations.SetStreamState(Game, AnimationStreamState.Paused);
        Play("late", 1).AddToStreamParallel(Game);
        _host.StepFor(10);
        Assert.Equal(["a begins", "parallel begins"], _events);
        _animations.SetStreamState(Game, AnimationStreamState.Active);
        _host.StepFor(3);
        // After the pause parallel has about 0.75 seconds left and late a whole one. Had a run
        // beside them, its remaining half second at most would have ended first; its place near
        // the end shows that it was held until both were done.
        Assert.Equal(["late begins", "parallel", "late", "a", "Game ran out"], _events[2..]);
    }

    [Fact]
    public void AnAnimationThatIsKilledOrLosesItsNodeDoesNotHoldTheStreamUp()
    {
        Node node = new();
        _host.Stage.Add(node);
        Tween killed = Play("killed", 1);
        killed.AddToStreamParallel(Game);
        node.FadeTo(0, 1).AddToStreamParallel(Game);
        node.Destroy();
        _host.StepFor(0.5f);
        // Neither tween gets to its end, so the stream has to notice both losses before it can run
        // out.
        killed.Kill();
        _host.StepFor(1);
        Assert.Contains("Game ran out", _events);
    }

    [Fact]
    public void ReleasedAnimationsEndSilently()
    {
        Play("a", 1).AddToStream(Game);
        Play("b", 1).AddToStreamParallel(Game);
        _animations.Release();
        // Nothing may begin in the frames after Release, and the stream does not tell that it ran
        // out either, although it is empty.
        _host.StepFor(3);
        Assert.Empty(_events);
        Assert.False(_animations.HaveAnimationsInStream(Game));
        Assert.Throws<ArgumentOutOfRangeException>("state", () => _animations.SetStreamState(Game, (AnimationStreamState)7));
    }

    private Tween Play(string name, float seconds) =>
        Tween.Between(0, 1, seconds, static _ => { }).WhenStarted(() => _events.Add($"{name} begins")).WhenCompleted(() => _events.Add(name));
}
