/*
 * Lets counters be given their storage and hooked to events through one type.
 */
using Quenmark.DataServices;

namespace Norvale.Services.EventsCounter;

public interface IGameEventsCounter
{
    void Initialize(IDataService dataService);

    void SubscribeToEvents();
}
