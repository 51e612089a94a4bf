namespace Quenmark.DataStorage.Saving;

/// <summary>Takes the changes of documents and saves them later, many at a time.</summary>
public interface IHandlerDocumentSave<T>
{
    bool HasChangesToSend();

    bool CanAddChange(T document);

    /// <summary>Null removes the field.</summary>
    void AddDocumentChange(T document, string key, object? value);

    void PrepareChangesToSend();

    Task SendChanges();
}
