/*
 * Moves events from the queue into a batch until the next one does not fit or none is left. The
 * same batch may come back later for more, as long as it is not full.
 */
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Sending;

internal sealed class RequestEventsBatchFactory(
    IDataContainer dataContainer, BiSettings settings, RequestEventsQueueProvider requestEventsQueueProvider)
{
    /// <summary>Takes as many events as fit, but always at least one.</summary>
    public void AddToBatchNextEvents(RequestEventsBatch batch)
    {
        string separator = dataContainer.GetBool(BiSavedKeys.IsTest, false) ? ",\n" : ",";
        while (!batch.IsFull && requestEventsQueueProvider.TrySeeNextEvent(out RequestEventsQueueEventInfo next))
        {
            bool fits = batch.SizeInBytes + next.SizeInBytes <= settings.Config.BatchSize;
            // With a limit of 100, an event of 150 goes alone into an empty batch and fills it;
            // otherwise it would block the queue for good.
            if (fits || batch.IsEmpty)
            {
                requestEventsQueueProvider.TryGetNextEvent(out _);
                batch.Add(next, separator);
            }
            batch.IsFull = !fits;
        }
    }
}
