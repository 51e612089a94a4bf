using Kiln;

namespace Norvale.Modules;

/// <summary>Plays an animation now and then while its node has nothing else to do.</summary>
public sealed class DelayedStateMachineBehaviour : Trait
{
    /// <summary>Seconds at rest, between these two.</summary>
    public float MinDelay { get; init; } = 4;

    public float MaxDelay { get; init; } = 5;

    public required Func<Tween> PlayAnimation { get; init; }

    protected override void OnEnabled() => this.Run(RestAndPlay());

    private IEnumerable<Task?> RestAndPlay()
    {
        while (true)
        {
            yield return Wait.Seconds(float.Lerp(MinDelay, MaxDelay, Host.Current.Random.NextSingle()));
            yield return PlayAnimation().Done;
        }
    }
}
