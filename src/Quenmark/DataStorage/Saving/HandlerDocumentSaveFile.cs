using Quenmark.DataStorage.Changes;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Saving;

/// <summary>Applies a change at once, and saves the documents one after another when it is time.</summary>
public sealed class HandlerDocumentSaveFile : IHandlerDocumentSave<DocumentStoredFile>
{
    private readonly SynchronizedHashSet<DocumentStoredFile> _documentsChanged = [];
    private readonly SynchronizedHashSet<DocumentStoredFile> _documentsToSend = [];

    /// <summary>Documents that wait for the sending do not count.</summary>
    public bool HasChangesToSend() => _documentsChanged.Count > 0;

    public bool CanAddChange(DocumentStoredFile document) => true;

    public void AddDocumentChange(DocumentStoredFile document, string key, object? value)
    {
        document.UpdateField(key, value);
        _documentsChanged.Add(document);
    }

    /// <summary>Not while a sending runs.</summary>
    public void PrepareChangesToSend() => _documentsToSend.AddRange(_documentsChanged.TakeAll());

    /// <summary>After a failure all of them wait for the next time.</summary>
    public async Task SendChanges()
    {
        foreach (DocumentStoredFile document in _documentsToSend)
        {
            await document.Save();
        }
        _documentsToSend.Clear();
    }
}
