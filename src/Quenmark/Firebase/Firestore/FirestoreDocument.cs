using Newtonsoft.Json;
using QuenMark.Firebase.Firestore.Containers;

namespace QuenMark.Firebase.Firestore;

public interface IFirestoreDocument<T>
{
    /// <summary>Takes over what was read.</summary>
    void OnDataLoad(T source);

    void OnChange(T data);

    void Bind(IDocumentContainer<T> container);
}

public abstract class FirestoreObject;

/// <summary>A record stored in the cloud. Its fields there are the members marked with <see cref="JsonPropertyAttribute"/>.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class FirestoreDocument<T> : FirestoreObject, IFirestoreDocument<T> where T : FirestoreDocument<T>
{
    private IDocumentContainer<T>? _container;

    /// <summary>Something was read.</summary>
    public event Action<T>? OnChangeEvent;

    private IDocumentContainer<T> Container => _container ?? throw new InvalidOperationException($"This {typeof(T).Name} has no document.");

    public virtual void OnChange(T data) => OnChangeEvent?.Invoke(data);

    public virtual void Bind(IDocumentContainer<T> container) => _container = container;

    /// <inheritdoc cref="IDocumentContainer{T}.Read"/>
    public virtual Task<T> Read() => Container.Read();

    /// <inheritdoc cref="IContainer.Save"/>
    public virtual Task Save() => Container.Save();

    /// <inheritdoc cref="IDocumentContainer{T}.IncrementField"/>
    public virtual Task<T> IncrementField(string field, long amount) => Container.IncrementField(field, amount);

    /// <inheritdoc cref="IDocumentContainer{T}.UpdateField"/>
    public virtual Task<T> UpdateField(string field, object value) => Container.UpdateField(field, value);

    public abstract void OnDataLoad(T source);
}
