/*
 * Takes in publishers and starts sending their changes, without a task to await.
 */
namespace Quenmark.DataStorage.Changes;

public interface IServiceSendChanges
{
    void AddPublisher(IPublisherChanges publisher);

    void SendChanges();
}
