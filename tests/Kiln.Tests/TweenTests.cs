/*
 * Checks tweens and sequences on a node that stands on the stage of a headless host. A tween
 * begins by itself and moves on when the host steps, so the tests create it, let time pass with
 * StepFor or StepOnce, and then compare the node's values. The order of callbacks is read from one
 * list, which Tell fills and Take empties; a Take therefore also clears the way for the next
 * check. Several tests change, end or fill a sequence from within one of its own steps.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _told = [];
    private readonly Node _node = new();

    public TweenTests() => _host.Stage.Add(_node);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The four cases fix what is told. Killing tells the ends but no completion and leaves the
    /// node at 0. Completing jumps to 100 and tells completions, but neither the start nor the step
    /// unless steps are asked for, and then it tells the same as playing through.
    /// </summary>
    [Theory]
    [InlineData("kill", "inner ended, ended", 0)]
    [InlineData("complete", "inner completed, inner ended, completed, ended", 100)]
    [InlineData("complete with steps", "started, inner completed, inner ended, step, completed, ended", 100)]
    [InlineData("play", "started, inner completed, inner ended, step, completed, ended", 100)]
    public void EveryEndingSaysItsWord(string ending, string told, float x)
    {
        Sequence whole = new Sequence()
            .Then(_node.MoveTo(new Vector2(100, 0), 1).WhenCompleted(Tell("inner completed")).WhenEnded(Tell("inner ended")))
            .Then(Tell("step"))
            .WhenStarted(Tell("started"))
            .WhenCompleted(Tell("completed"))
            .WhenEnded(Tell("ended"))
            .WithId("whole");
        bool wentOn = false;
        // The waiting code is checked only after a further step, since it need not go on inside
        // the call that ends the sequence.
        whole.Done.GetAwaiter().OnCompleted(() => wentOn = true);
        switch (ending)
        {
            case "kill":
                Tween.KillAll("whole");
                break;
            case "play":
                _host.StepFor(1.2f);
                break;
            default:
                Tween.CompleteAll("whole", withSteps: ending == "complete with steps");
                break;
        }
        Assert.Equal((told, x, true), (_told.Take(), _node.Position.X, whole.IsOver));
        // What is over stays over: ending it again must not tell anything a second time.
        whole.Kill();
        whole.Complete();
        _host.Step();
        Assert.Equal((0, true), (_told.Count, wentOn));
    }

    [Fact]
    public void NothingRunsInsideTheCallAndStartsAreReadLate()
    {
        _node.MoveTo(new Vector2(100, 0), 1, Ease.Linear).Started = Tell("started");
        Assert.Empty(_told);
        _node.Position = new Vector2(50, 0);
        _host.StepFor(0.5f);
        // The start is read at the first step, when the node is already at 50, so halfway to 100
        // is 75. Read at creation it would have given 50.
        Assert.Equal(75, _node.Position.X, 1f);
    }

    /// <summary>As a purchase fills its award animation.</summary>
    [Fact]
    public void APlacedSequenceMayBeFilledAndDelayedLater()
    {
        Sequence award = new(), whole = new Sequence().Then(award).Then(() => _told.Add($"after {award.IsOver}"));
        award.Then(_node.FadeTo(0, 0.2f));
        award.After(0.1f);
        // The sequence was placed while empty, so the outer one has to take up its later growth:
        // 0.1 of delay and 0.2 of fading.
        Assert.Equal(0.3f, whole.FullDuration, 1e-5f);
        _host.StepFor(0.4f);
        Assert.Equal("after True", _told.Take());

        // A missing tween may be placed and adds nothing; the empty sequence still tells its end,
        // at the next step.
        new Sequence().Then((Tween?)null).Ended = Tell("empty");
        _host.Step();
        Assert.Equal("empty", _told.Take());
    }

    [Fact]
    public void ALongFrameKeepsTheOrder()
    {
        new Sequence()
            .Then(Tell("a"))
            .Interval(0.03f)
            .Then(_node.MoveTo(new Vector2(7, 0), 0.03f))
            .Then(() => _told.Add($"b at {_node.Position.X}"))
            .Then(Tell("c"));
        // One frame of two seconds covers everything. The move must be at its goal before the step
        // behind it runs, or b would see another position.
        _host.StepOnce(2);
        Assert.Equal("a, b at 7, c", _told.Take());
    }

    [Fact]
    public void OnlyWhatAsksForItRunsWhileTimeStandsStill()
    {
        _host.Clock.TimeScale = 0;
        Tween game = Tween.DelayedCall(0.1f, Tell("game"));
        Tween.DelayedCall(0.1f, Tell("real"), ignoresTimeScale: true);
        Tween tick = Tween.DelayedCall(1, Tell("tick"), ignoresTimeScale: true).Repeat(-1);
        _host.StepFor(0.2f);
        Assert.Equal(("real", true), (_told.Take(), game.IsPlaying));
        // The tick has 0.2 s behind it here and gets 1.8 s afterwards, which makes two ticks. A
        // third would show that this frame counted for a second or more.
        _host.StepOnce(600); // the window was minimised: no ten minutes of ticks
        _host.StepFor(1.8f);
        Assert.Equal("tick, tick", _told.Take());
        tick.IsPaused = true;
        _host.StepFor(3);
        tick.Kill();
        Assert.Empty(_told);
    }

    [Fact]
    public void KillingByTargetSparesWhatLiesInASequence()
    {
        Tween inner = _node.ScaleTo(2, 0.2f), fade = _node.FadeTo(0, 0.2f);
        new Sequence().Then(inner);
        _host.Step();
        _node.KillTweens();
        // The sequence owns the inner tween, and taking it out from under its owner would leave a
        // hole; the fade stands alone and is killed.
        Assert.Equal((true, false), (fade.IsOver, inner.IsOver));
    }

    [Fact]
    public void WithoutItsTargetATweenStillSaysItsWord()
    {
        Tween endless = new Sequence().Then(_node.RotateBy(90, 0.1f)).Repeat(-1);
        _node.FadeTo(0, 0.2f).Completed = Tell("completed");
        _host.Step();
        _node.Destroy();
        _host.StepFor(0.3f);
        // Without a node there is nothing left to move, but the fade still completes for those who
        // wait. The endless sequence has to end too, or it would run on with nothing in it.
        Assert.Equal(("completed", true), (_told.Take(), endless.IsOver));
    }

    [Fact]
    public void Loops()
    {
        Tween three = new Sequence().Then(_node.MoveTo(new Vector2(100, 0), 0.1f)).Then(Tell("step")).Repeat(3);
        _host.StepFor(0.5f);
        // Three rounds of 0.1 s fit into the 0.5 s, and the step is told in each of them.
        Assert.Equal(("step, step, step", true), (_told.Take(), three.IsOver));

        // Going there and coming back count as two rounds, so the scale is 2 after 0.1 s and 1
        // again after 0.2 s.
        _node.ScaleTo(2, 0.1f).Repeat(2, thereAndBack: true);
        _host.StepFor(0.1f);
        Assert.Equal(2, _node.Scale.X, 0.1f);
        _host.StepFor(0.12f);
        Assert.Equal(1, _node.Scale.X);
    }

    [Fact]
    public void AReusableSequencePlaysBackwards()
    {
        Sequence show = new Sequence { IsReusable = true }.Then(_node.FadeTo(0, 0.2f)).Then(_node.MoveTo(new Vector2(9, 0), 0.2f));
        _host.StepFor(0.5f);
        show.PlayBackwards();
        _host.StepFor(0.3f);
        // The sequence lasts 0.4 s. Backwards, the first 0.2 s undo the move, and the next 0.1 s
        // undo about half of the fade.
        Assert.Equal((0, true), (_node.Position.X, _node.Alpha is > 0 and < 1));
        _host.StepFor(0.2f);
        // A reusable sequence is not over when it reaches either end, so it can be played again.
        Assert.Equal((1, false), (_node.Alpha, show.IsOver));
    }

    [Fact]
    public void AStepMayPauseCompleteOrFillItsOwnSequence()
    {
        Sequence held = new();
        held.Then(new Sequence().Then(() => held.IsPaused = true).Then(Tell("next"))).Then(Tell("last"));
        _host.StepFor(0.2f);
        // The pause reaches down from the outer sequence into the inner one that is just running:
        // "next" waits, although it is due at the same moment.
        Assert.Equal((0, false), (_told.Count, held.IsOver));
        held.Play();
        _host.Step();
        Assert.Equal("next, last", _told.Take());

        Sequence self = new();
        self.Then(() =>
        {
            _told.Add("once");
            self.Complete(withSteps: true);
        }).Then(Tell("then")).WhenEnded(Tell("ended"));
        _host.Step();
        // The running step is not run again by its own Complete, and the steps behind it follow
        // once.
        Assert.Equal("once, then, ended", _told.Take());

        Sequence growing = new();
        growing.Then(() => growing.Then(Tell("added")));
        _host.Step(2);
        // A step added by the last step still belongs to the sequence, which may not count itself
        // as over before it has looked again.
        Assert.Equal(("added", true), (_told.Take(), growing.IsOver));
    }

    [Fact]
    public void AnArrivingValueMayCompleteTheWhole()
    {
        Sequence whole = new();
        whole.Then(Tween.Between(0, 1, 0.05f, value =>
        {
            if (value == 1)
            {
                _told.Add("there");
                // The value arrives while the tween is being moved, so this ends the sequence from
                // inside its own update; "there" and "completed" may still come only once.
                whole.Complete();
            }
        }).WhenCompleted(Tell("completed")));
        _host.StepFor(0.1f);
        Assert.Equal("there, completed", _told.Take());
    }

    [Fact]
    public void AFailingStepIsReportedAndTheRestRuns()
    {
        _host.Failed = failure => _told.Add(failure.Message);
        Sequence broken = new Sequence().Then(() => throw new InvalidOperationException("broken")).Then(Tell("next"));
        _host.Step();
        // The exception goes to the host's handler and neither stops the later steps nor keeps the
        // sequence from ending.
        Assert.Equal(("broken, next", true), (_told.Take(), broken.IsOver));
    }

    /// <summary>Whoever waits for it, say the end of a level, would wait for ever.</summary>
    [Fact]
    public void WhatWouldNeverEndIsRefused()
    {
        Action[] slips =
        [
            () => _node.FadeTo(0, float.NaN),
            () => _node.FadeTo(0, 1).After(float.NaN),
            static () => new Sequence().Interval(float.PositiveInfinity),
            () => new Sequence().At(float.NaN, _node.FadeTo(0, 1)),
            () => new Sequence().Then(_node.FadeTo(0, 1).Repeat(-1)),
            () => new Sequence().Then(_node.FadeTo(0, 1)).Then(MakeStill()),
            static () => Tween.KillAll(null!),
        ];
        // Record.Exception gives null when nothing is thrown, which fits neither type and so fails
        // the check.
        Assert.All(slips, static slip => Assert.True(Record.Exception(slip) is ArgumentException or InvalidOperationException));

        Tween MakeStill()
        {
            Tween still = _node.ScaleTo(2, 1);
            // A speed of 0 is allowed for a tween by itself; it is refused when the tween is
            // placed in a sequence, which could not get past it.
            still.Speed = 0;
            return still;
        }
    }

    [Fact]
    public void AFlightReachesItsGoalThoughTheWindowHasMovedIt()
    {
        Node node = new(), goal = new() { Anchor = Anchor.TopRight };
        _host.Stage.Add(node, goal);
        _host.Step();
        node.FlyTo(goal, 1);
        _host.StepFor(0.5f);
        // The goal hangs on the top right corner and moves with the window, so a flight that had
        // stored its goal at the start would miss it.
        _host.Resize(new Vector2(1920, 1080));
        _host.StepFor(0.6f);
        Assert.Equal(0, Vector2.Distance(goal.WorldPosition, node.WorldPosition), 0.001f);
    }

    [Fact]
    public void AFlightBeginsWhereTheNodeIsByThen()
    {
        Node node = new(), goal = new() { Anchor = Anchor.TopRight };
        _host.Stage.Add(node, goal);
        _host.Step();
        // The flight takes 1000 s, so in the tenth of a second after the interval it hardly moves.
        // The node must still be near 100, where it was put after the flight had been made.
        new Sequence().Interval(0.5f).Then(node.FlyTo(goal, 1000));
        node.Position = new Vector2(100, 0);
        _host.StepFor(0.6f);
        Assert.Equal(100, node.Position.X, 0.1f);
    }

    [Fact]
    public void RunningTweensMakeNoGarbage()
    {
        for (int i = 0; i < 10; i++)
        {
            Node node = new();
            _host.Stage.Add(node);
            node.MoveTo(new Vector2(0, 300), 1).Repeat(-1, thereAndBack: true);
            node.FadeTo(0.2f, 1).Repeat(-1, thereAndBack: true);
            new Sequence().Then(node.ScaleTo(1.3f, 0.3f)).Then(node.ScaleTo(1, 0.3f)).Repeat(-1);
            node.FlyAlong([new Vector2(-1, 0), new Vector2(0, 2), new Vector2(2, 1)], 1).Repeat(-1);
            Tween.Between(0, 1, 1, static _ => { }).Repeat(-1);
        }
        // The longest round lasts a second, so each kind of tween has started and turned round
        // before the counting begins.
        _host.StepFor(2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        _host.StepFor(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Gives an action that tells the moment later, when it is run.
    /// </summary>
    private Action Tell(string moment) => () => _told.Add(moment);
}
