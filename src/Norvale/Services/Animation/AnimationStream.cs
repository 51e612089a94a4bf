using Kiln;

namespace Norvale.Services.Animation;

/// <summary>Animations that play one after another, and others that play beside them.</summary>
internal sealed class AnimationStream(Action runOut)
{
    /// <summary>The head is the one that plays.</summary>
    private readonly Queue<Sequence> _queue = [];
    private readonly List<Sequence> _parallel = [];

    public AnimationStreamState State { get; private set; } = AnimationStreamState.Active;

    public bool IsEmpty => _queue.Count == 0 && _parallel.Count == 0;

    public void Add(Tween tween)
    {
        Sequence animation = Wrap(tween, _ => _queue.Dequeue());
        animation.IsPaused = !IsEmpty || State != AnimationStreamState.Active;
        _queue.Enqueue(animation);
    }

    public void AddParallel(Tween tween)
    {
        Sequence animation = Wrap(tween, ended => _parallel.Remove(ended));
        animation.IsPaused = State != AnimationStreamState.Active;
        _parallel.Add(animation);
    }

    public void SetState(AnimationStreamState state)
    {
        State = state;
        bool isPaused = state == AnimationStreamState.Paused;
        if (isPaused && _queue.TryPeek(out Sequence? head))
        {
            head.IsPaused = true;
        }
        foreach (Sequence animation in _parallel)
        {
            animation.IsPaused = isPaused;
        }
        PlayHead();
    }

    /// <summary>Ends everything without telling anybody.</summary>
    public void Release()
    {
        Sequence[] all = [.. _queue, .. _parallel];
        _queue.Clear();
        _parallel.Clear();
        foreach (Sequence animation in all)
        {
            animation.Kill();
        }
    }

    /// <summary>A queued animation waits until none plays beside it.</summary>
    private void PlayHead()
    {
        if (State == AnimationStreamState.Active && _parallel.Count == 0 && _queue.TryPeek(out Sequence? head))
        {
            head.Play();
        }
    }

    // A sequence of its own completes even when the game kills the tween or destroys its target.
    private Sequence Wrap(Tween tween, Action<Sequence> remove)
    {
        Sequence animation = new Sequence().Then(tween);
        return animation.WhenCompleted(() =>
        {
            remove(animation);
            PlayHead();
            if (IsEmpty)
            {
                runOut();
            }
        });
    }
}

public enum AnimationStreamType
{
    UI,
    Game,
    BeforeGame,
}

public enum AnimationStreamState
{
    Paused,
    Active,
}
