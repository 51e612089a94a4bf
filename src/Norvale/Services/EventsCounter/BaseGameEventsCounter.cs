/*
 * Gives counters their data service: the shared local one from construction on, until Initialize
 * puts another in its place.
 */
using Quenmark.DataServices;

namespace Norvale.Services.EventsCounter;

public abstract class BaseGameEventsCounter : IGameEventsCounter
{
    protected IDataService DataService { get; private set; } = DataServices.Local;

    public virtual void Initialize(IDataService dataService) => DataService = dataService;

    public abstract void SubscribeToEvents();
}
