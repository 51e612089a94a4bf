using Kiln;

namespace Norvale.Modules;

/// <summary>
/// Moves a node for decoration. It begins at the look that the node has at rest, however often it is played, and leaves that
/// behind when it stops.
/// </summary>
public abstract class BaseLoopAnimation : Trait
{
    private Tween? _animation;

    public bool PlayOnEnable { get; init; }

    public float Duration { get; init; } = 1.5f;

    /// <summary>How often it runs; -1 for ever.</summary>
    public int Loops { get; init; } = -1;

    /// <summary>Every second loop runs back.</summary>
    public bool ThereAndBack { get; init; } = true;

    public Ease EaseType { get; init; }

    public abstract void Play();

    /// <summary>An endless animation leaves the node at rest; one with an end leaves it there.</summary>
    public void Stop()
    {
        Reset();
        _animation?.Complete();
        _animation = null;
    }

    protected abstract void Reset();

    /// <param name="make">Makes the movement, from the look at rest.</param>
    protected void Play(Func<Tween> make, int loops, Ease easeType, bool thereAndBack)
    {
        if (_animation is { IsOver: false })
        {
            Stop();
        }
        Reset();
        _animation = make().Repeat(loops, thereAndBack).WithEase(easeType);
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
        {
            Play();
        }
    }

    protected override void OnDisabled() => Stop();
}
