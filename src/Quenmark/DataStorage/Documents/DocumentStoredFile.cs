using System.Collections.Concurrent;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Storage;
using Quenmark.DataStorage.Saving;

namespace Quenmark.DataStorage.Documents;

/// <summary>
/// A document that belongs to a file. Its fields live in memory only: what reads, saves and deletes it has no file format yet,
/// and is where one would go.
/// </summary>
public sealed class DocumentStoredFile : IDocumentStored
{
    private readonly IStringsStreamFileProvider? _stringsStreamFileProvider;
    private readonly IHandlerDocumentSave<DocumentStoredFile> _handlerDocumentSave;
    private readonly IInternalLogger _logger;
    private ConcurrentDictionary<string, object?>? _data;

    public DocumentStoredFile(
        string id,
        IStringsStreamFileProvider? stringsStreamFileProvider,
        IHandlerDocumentSave<DocumentStoredFile> handlerDocumentSave,
        IInternalLogger logger)
    {
        ArgumentNullException.ThrowIfNull(handlerDocumentSave);
        (Id, _stringsStreamFileProvider, _handlerDocumentSave, _logger) = (id, stringsStreamFileProvider, handlerDocumentSave, logger);
    }

    public string Id { get; }

    public IDictionary<string, object?>? GetData() => _data;

    /// <summary>Hands the change over. Whoever saves it applies it with <see cref="UpdateField"/>.</summary>
    public void AddFieldChange(string key, object? value) => _handlerDocumentSave.AddDocumentChange(this, key, value);

    public void UpdateField(string key, object? value)
    {
        // Two threads may set the first fields at once: both must find the same map.
        ConcurrentDictionary<string, object?> data = _data ?? Interlocked.CompareExchange(ref _data, [], null) ?? _data;
        if (value is null)
        {
            data.TryRemove(key, out _);
        }
        else
        {
            data[key] = value;
        }
    }

    public void Delete()
    {
    }

    public void Read<TSavedState>()
    {
    }

    /// <summary>On a worker thread.</summary>
    public Task Save() => Task.Run(SaveSync);

    public void SaveSync()
    {
    }
}
