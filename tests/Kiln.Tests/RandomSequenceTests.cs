/*
 * Builds random trees of tweens and sequences, plays them for a while and completes the rest at
 * once. MakeStep and Watch enter what they make in the lists, and Count tallies the calls that
 * come back. Holds then compares the two for one seed, so a failing seed can be run again alone.
 */
using System.Numerics;

namespace Kiln.Tests;

/// <summary>Sequences inside sequences, made and ended at random.</summary>
public sealed class RandomSequenceTests
{
    private readonly Dictionary<object, int> _calls = [];
    private readonly List<Action> _steps = [];
    private readonly List<Tween> _tweens = [];
    private Random _random = new();
    private HeadlessHost _host = null!;

    /// <summary>Without a grain of time, rounding loses something at the very end of every sixth.</summary>
    [Fact]
    public void EveryStepAndEveryCompletionComesExactlyOnce()
    {
        // A new instance for each seed, because the lists and counts are never cleared.
        int[] broken = [.. Enumerable.Range(0, 3000).Where(static seed => !new RandomSequenceTests().Holds(seed))];
        Assert.Empty(broken);
    }

    private bool Holds(int seed)
    {
        _random = new Random(seed);
        using HeadlessHost host = _host = new(72, 128);
        Sequence whole = MakeSequence(depth: 3);
        // Up to 59 frames of at most 0.1 seconds, so Complete meets sequences unstarted, half done
        // or over.
        for (int frames = _random.Next(60); frames > 0 && !whole.IsOver; frames--)
        {
            host.StepOnce(_random.NextSingle() * 0.1f);
        }
        bool runsSteps = _random.Next(2) == 0;
        whole.Complete(withSteps: runsSteps);
        // Steps may be left out when completing without them, so they are checked just for the
        // other half of the seeds.
        return _tweens.TrueForAll(tween => tween.IsOver && _calls.GetValueOrDefault(tween) == 1)
            && (!runsSteps || _steps.TrueForAll(step => _calls.GetValueOrDefault(step) == 1));
    }

    private Sequence MakeSequence(int depth)
    {
        Sequence sequence = Watch(new Sequence());
        for (int parts = _random.Next(1, 5); parts > 0; parts--)
        {
            _ = _random.Next(6) switch
            {
                0 => sequence.Interval(SomeTime()),
                1 => sequence.Then(MakeStep()),
                2 => sequence.At(SomeTime(), MakeStep()),
                3 => sequence.With(MakeTween(depth)),
                4 => sequence.At(SomeTime(), MakeTween(depth)),
                _ => sequence.Then(MakeTween(depth)),
            };
        }
        return sequence.After(_random.Next(4) == 0 ? SomeTime() : 0);
    }

    private Tween MakeTween(int depth)
    {
        // Two times in three a sequence is nested, until depth reaches zero and ends the
        // recursion.
        if (depth > 0 && _random.Next(3) > 0)
        {
            return MakeSequence(depth - 1);
        }
        Node node = new();
        _host.Stage.Add(node);
        return Watch(node.MoveTo(Vector2.One, SomeTime()).Repeat(_random.Next(1, 3)));
    }

    private Action MakeStep()
    {
        Action step = null!;
        // The step counts itself under its own delegate, so the variable must exist before the
        // lambda.
        step = () => Count(step);
        _steps.Add(step);
        return step;
    }

    private T Watch<T>(T tween) where T : Tween
    {
        _tweens.Add(tween);
        return tween.WhenCompleted(() => Count(tween));
    }

    private void Count(object called) => _calls[called] = _calls.GetValueOrDefault(called) + 1;

    /// <summary>Tenths, so that many things fall on the same moment.</summary>
    private float SomeTime() => _random.Next(6) / 10f;
}
