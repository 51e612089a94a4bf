using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Changes;

namespace Quenmark.DataStorage.Saving;

/// <summary>Gives each change to the first of several handlers that takes it, and says that there is something to send.</summary>
public class HandlerDocumentSaveComposite<T>(IEnumerable<IHandlerDocumentSave<T>?> handlers, IInternalLogger logger)
    : IHandlerDocumentSave<T>, IPublisherChanges
{
    private readonly IEnumerable<IHandlerDocumentSave<T>?> _handlers = handlers ?? throw new ArgumentNullException(nameof(handlers));

    public virtual event Action? OnAddedChanges;

    private IEnumerable<IHandlerDocumentSave<T>> Handlers => _handlers.OfType<IHandlerDocumentSave<T>>();

    public virtual bool CanAddChange(T document) => true;

    public virtual void AddDocumentChange(T document, string key, object? value)
    {
        try
        {
            if (Handlers.FirstOrDefault(handler => handler.CanAddChange(document)) is { } taker)
            {
                taker.AddDocumentChange(document, key, value);
                OnAddedChanges?.Invoke();
            }
        }
        catch (Exception failure)
        {
            logger.LogException(failure);
        }
    }

    /// <summary>All send side by side. It ends with the last of them, and fails if one has failed.</summary>
    public virtual Task SendChanges() => Task.WhenAll([.. Handlers.Select(static async handler => await handler.SendChanges())]);

    public virtual void PrepareChangesToSend()
    {
        foreach (IHandlerDocumentSave<T> handler in Handlers)
        {
            handler.PrepareChangesToSend();
        }
    }

    public virtual bool HasChangesToSend() => Handlers.Any(static handler => handler.HasChangesToSend());
}
