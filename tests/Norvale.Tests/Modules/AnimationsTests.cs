/*
 * Plays the animation traits and the sequence builder on a headless host and compares values at
 * chosen moments. The first tests put traits on a node, let time pass with StepFor and switch the
 * node off to see its resting values return. The later ones build sequences from step lists and a
 * ContextContainer, then check duration, call order and which value reached which step. Show
 * starts what plays on enable, so it has to come before the first StepFor.
 */
using System.Numerics;
using Kiln;
using Norvale.Modules;
using Norvale.Modules.AnimationConstructor;

namespace Norvale.Tests;

public sealed class AnimationsTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void APulseBeginsAndEndsAtRest()
    {
        ScaleAnimation pulse = new() { PlayOnEnable = true, EaseType = Ease.Linear };
        Picture icon = Show(new Picture { Scale = new Vector2(2), Traits = { pulse } });
        // The far end comes after 1.5 s: 2 × (1.1, 0.9) = (2.2, 1.8). Another 0.75 s is half the
        // way back, (2.1, 1.9).
        _host.StepFor(1.5f);
        AssertNear(new Vector2(2.2f, 1.8f), icon.Scale);
        _host.StepFor(0.75f);
        AssertNear(new Vector2(2.1f, 1.9f), icon.Scale);
        // Playing again in mid-course must first go back to rest; taking 2.1 for the resting scale
        // would make the node drift with each call.
        pulse.Play();
        Assert.Equal(new Vector2(2), icon.Scale);
        _host.StepFor(1.5f);
        icon.Active = false;
        Assert.Equal(new Vector2(2), icon.Scale);

        icon.Active = true;
        // The 3 is a factor on the resting scale, so the end is 2 × 3 = 6. Stop comes at half
        // time, where the scale would be 4, and still has to land on 6.
        pulse.Play(new Vector2(3), 1, loops: 1, Ease.Linear, thereAndBack: false, delay: 0);
        _host.StepFor(0.5f);
        pulse.Stop();
        Assert.Equal(new Vector2(6), icon.Scale); // it had an end to come to
    }

    [Fact]
    public void OtherLoopsKeepTheirRestToo()
    {
        WiggleAnimation wiggle = new() { PlayOnEnable = true, EaseType = Ease.Linear };
        AlphaAnimation fade = new() { PlayOnEnable = true, TargetAlpha = 0, EaseType = Ease.Linear };
        CircularMoveAnimation circle = new() { PlayOnEnable = true, Radius = 10, Duration = 4, EaseType = Ease.Linear };
        BreatheAnimation breath = new() { RandomDelay = false };
        Picture icon = Show(new Picture { Position = new Vector2(5, 5), Rotation = 3, Alpha = 0.5f, Traits = { wiggle, fade, circle, breath } });
        // Two loops place the node as soon as it is shown: the wiggle at 3 + 15 = 18 degrees, the
        // circle one radius left of its centre at 5 - 10 = -5.
        Assert.Equal(18, icon.Rotation);
        AssertNear(new Vector2(-5, 5), icon.Position);
        _host.StepFor(0.15f);
        AssertNear(new Vector2(1.1f, 0.9f), icon.Scale);
        _host.StepFor(0.85f);
        // 0.15 + 0.85 = 1 s is a quarter of the 4 s circle, so the node has gone from (-5, 5) to
        // (5, 5 + 10).
        AssertNear(new Vector2(5, 15), icon.Position);
        _host.StepFor(0.5f);
        // After 1.5 s the wiggle is at its other end, 3 - 15 = -12, and alpha has gone from 0.5 to
        // 0. The vector merely carries two unrelated numbers.
        AssertNear(new Vector2(-12, 0), new Vector2(icon.Rotation, icon.Alpha));
        icon.Active = false;
        Assert.Equal((3, 0.5f, new Vector2(5, 5), Vector2.One), (icon.Rotation, icon.Alpha, icon.Position, icon.Scale));
        // One more second shows that no loop goes on writing to a node that is off.
        _host.StepFor(1);
        Assert.Equal((3, 0.5f, new Vector2(5, 5), Vector2.One), (icon.Rotation, icon.Alpha, icon.Position, icon.Scale));
    }

    [Fact]
    public void AMoveIsPlayedEachTimeItsNodeComesOn()
    {
        UIRotateAnimation turn = new() { Duration = 1, TargetRotation = 350, Ease = Ease.Linear };
        Picture icon = new()
        {
            Position = new Vector2(1, 0),
            Rotation = 20,
            Traits =
            {
                new UIMoveAnimation { Duration = 1, Delay = 0.5f, Ease = Ease.Linear, MoveAnchore = new Node { Position = new Vector2(10, 0) } },
                new UIScaleAnimation { Duration = 1, TargetScale = new Vector2(2), Ease = Ease.Linear },
                turn,
            },
        };
        Show(new Node { Rotation = 30, Children = { icon } });
        // The second pass starts from a node that was switched off and on, so it fails if a start
        // value was not restored.
        for (int i = 0; i < 2; i++)
        {
            _host.StepFor(0.5f);
            // The move is still in its 0.5 s delay, so x stays 1. The target of 350 counts with
            // the parent's 30: the icon starts at 20 + 30 = 50, and the short way to 350 is -60,
            // half of which is done.
            AssertNear(new Vector2(1, 20 - 30), new Vector2(icon.Position.X, icon.Rotation)); // over 0 it is 60 degrees, not 300
            _host.StepFor(1);
            // The anchor's position is added to the start, 1 + 10 = 11. The rotation ends at 20 -
            // 60 = -40, which with the parent's 30 is -10, the same as 350.
            AssertNear(new Vector2(11, -40), new Vector2(icon.Position.X, icon.Rotation));
            Assert.Equal(new Vector2(2), icon.Scale);
            icon.Active = false;
            Assert.Equal((1, 20), (icon.Position.X, icon.Rotation));
            icon.Active = true;
            Assert.Equal(Vector2.Zero, icon.Scale);
        }
        turn.TurnsAllTheWay = true;
        // The long way round adds 300 degrees to 20; 320 plus the parent's 30 is again 350.
        turn.RePlayAnimation();
        _host.StepFor(1);
        Assert.Equal(320, icon.Rotation, 0.01);
    }

    [Fact]
    public void AnIdleNodeStirsNowAndThen()
    {
        int played = 0;
        Node guide = Show(new Node { Traits = { new DelayedStateMachineBehaviour { PlayAnimation = () => new Sequence().Then(() => played++).Interval(1) } } });
        // The time steps bracket the plays: the first falls between 3.9 and 5.1 s, the second
        // between 9.9 and 11.3 s.
        _host.StepFor(3.9f);
        Assert.Equal(0, played);
        _host.StepFor(1.2f);
        Assert.Equal(1, played);
        _host.StepFor(4.8f); // 1 s of stirring comes before the next rest
        Assert.Equal(1, played);
        _host.StepFor(1.4f);
        Assert.Equal(2, played);
        guide.Active = false;
        _host.StepFor(10);
        Assert.Equal(2, played);
    }

    [Fact]
    public void StepsStandWhereTheirSettingsPutThem()
    {
        List<float> called = [];
        AnimationSequence animation = new()
        {
            Animations =
            [
                new AnimationRectTransformScale { AnimationConfig = new() { Duration = 0.3f, TargetScale = new(2) }, Target = new Node() },
                new AnimationCallbackMono { SettingsAnimation = new(AnimationAppendType.Join), Callback = () => called.Add(0) },
                new AnimationCallbackMono { Callback = () => called.Add(1) },
                new AnimationRectTransformAnchorPos { SettingsAnimation = new(AnimationAppendType.Insert, 0.5f), Config = new() { Duration = 0.2f }, Target = new Node() },
            ],
        };
        Sequence sequence = animation.BuildSequence(new ContextContainer().Add(new AnimationParamCallback(() => called.Add(2))));
        // The scale takes 0 to 0.3 s, the joined callback sits at its start and the next one at
        // its end. The inserted move runs from 0.5 to 0.5 + 0.2 = 0.7 s, which sets the length.
        Assert.Equal(0.7f, sequence.Duration, 0.001f);
        _host.StepFor(0.8f);
        // The one callback in the context serves both callback steps and runs after each step's
        // own, hence a 2 behind the 0 and behind the 1.
        Assert.Equal([0, 2, 1, 2], called);
        Assert.Throws<ArgumentOutOfRangeException>(() => new AnimationSequence { Animations = [new AnimationCallbackMono { SettingsAnimation = new((AnimationAppendType)7) }] }.BuildSequence());
        // With neither a target of its own nor a picture in the context, the step has nothing to
        // fade and must refuse.
        Assert.Throws<InvalidOperationException>(() => new AnimationImageFade { AnimationConfig = new() { Duration = 1 } }.BuildTween(new ContextContainer()));
    }

    [Fact]
    public void TheContextHandsItsValuesToTheSteps()
    {
        AnimationSequence fades = new()
        {
            Animations =
            [
                new AnimationImageFade { AnimationConfig = new() { Duration = 0.1f, TargetAlpha = 0.5f } },
                new AnimationImageFade { AnimationConfig = new() { Duration = 0.1f, TargetAlpha = 0.25f, IsUseParam = false } },
            ],
        };
        Picture first = new(), second = new();
        // The steps take the pictures in the order they were added. The parameter 0.75 replaces
        // the first step's 0.5, while the second ignores it through IsUseParam and keeps 0.25.
        fades.BuildSequence(new ContextContainer().Add(first).Add(second).Add(new AnimationParamFade(0.75f))).Complete();
        Assert.Equal((0.75f, 0.25f), (first.Alpha, second.Alpha));
        // A single picture goes to both steps, so the later one decides: 0.5 first, then 0.25.
        fades.BuildSequence(new ContextContainer().Add(first)).Complete();
        Assert.Equal(0.25f, first.Alpha);
    }

    /// <summary>
    /// The tolerance is on the distance, so both components share the 0.02.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.02f, $"{actual} is not {expected}.");

    private T Show<T>(T node) where T : Node
    {
        _host.Stage.Add(node);
        return node;
    }
}
