using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Animation;

/// <summary>Knows which animations the game still has to wait for.</summary>
public sealed class AnimationController : BaseSystem<AnimationController>
{
    private readonly Dictionary<AnimationStreamType, AnimationStream> _streams;

    public AnimationController() => _streams = Enum.GetValues<AnimationStreamType>()
        .ToDictionary(type => type, type => new AnimationStream(() => EventStreamRunOutAndEmpty?.Invoke(type)));

    /// <summary>An animation has ended and its stream has nothing left. A stream that was empty before says nothing.</summary>
    public event Action<AnimationStreamType>? EventStreamRunOutAndEmpty;

    /// <summary>Plays after the others of its stream.</summary>
    public void AddAnimation(AnimationStreamType stream, Tween tween) => _streams[stream].Add(tween);

    /// <summary>Plays at once, beside the others of its stream.</summary>
    public void AddParallelAnimation(AnimationStreamType stream, Tween tween) => _streams[stream].AddParallel(tween);

    public void SetStreamState(AnimationStreamType stream, AnimationStreamState state)
    {
        if (!Enum.IsDefined(state))
        {
            throw new ArgumentOutOfRangeException(nameof(state));
        }
        _streams[stream].SetState(state);
    }

    public bool HaveAnimationsInStream(AnimationStreamType stream) => !_streams[stream].IsEmpty;

    /// <summary>Ends every animation where it is, without raising events.</summary>
    public void Release()
    {
        foreach (AnimationStreamType stream in _streams.Keys)
        {
            Release(stream);
        }
    }

    /// <summary>The same for one stream.</summary>
    public void Release(AnimationStreamType stream) => _streams[stream].Release();
}
