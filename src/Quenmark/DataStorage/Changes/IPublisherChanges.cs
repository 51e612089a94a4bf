namespace Quenmark.DataStorage.Changes;

/// <summary>Has changes that must be sent from time to time.</summary>
public interface IPublisherChanges
{
    event Action? OnAddedChanges;

    /// <summary>Ends when the prepared changes are sent.</summary>
    Task SendChanges();

    /// <summary>Fixes what the next sending sends.</summary>
    void PrepareChangesToSend();

    bool HasChangesToSend();
}
