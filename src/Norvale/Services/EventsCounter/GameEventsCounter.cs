/*
 * Owns the counters and passes each call on to them. Setup hands them the local data service, and
 * SubscribeToEvents is a separate call that hooks them to their events.
 */
using QuenMark.Utils;

namespace Norvale.Services.EventsCounter;

/// <summary>Counts things over all starts of the game.</summary>
public sealed class GameEventsCounter : BaseSystem<GameEventsCounter>
{
    private readonly List<IGameEventsCounter> _counters;

    /// <summary>
    /// Property initializers run before this body, so Ads is already set.
    /// </summary>
    public GameEventsCounter() => _counters = [Ads];

    public AdsGameEventsCounter Ads { get; } = new();

    public override Task Setup()
    {
        _counters.ForEach(static counter => counter.Initialize(DataServices.Local));
        return base.Setup();
    }

    public void SubscribeToEvents() => _counters.ForEach(static counter => counter.SubscribeToEvents());
}
