namespace Quenmark.DataStorage.Changes;

/// <summary>Has changes that somebody must send now and then.</summary>
public interface IPublisherChanges
{
    event Action? OnAddedChanges;

    /// <summary>Ends when the prepared changes are sent.</summary>
    Task SendChanges();

    /// <summary>Fixes what the next sending sends.</summary>
    void PrepareChangesToSend();

    bool HasChangesToSend();
}
