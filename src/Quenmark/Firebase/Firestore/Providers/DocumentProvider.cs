using QuenMark.Firebase.Firestore.Containers;

namespace QuenMark.Firebase.Firestore.Providers;

public interface IDocumentProvider
{
    bool Initialize();

    T Bind<T>(string path) where T : FirestoreDocument<T>, new();
}

/// <summary>Makes records and ties them to their documents.</summary>
public sealed class DocumentProvider(IFirestoreProvider firestoreProvider) : IDocumentProvider
{
    private readonly List<IContainer> _documents = [];

    public bool IsInitialized { get; private set; }

    public bool Initialize() => IsInitialized = true;

    public T Bind<T>(string path) where T : FirestoreDocument<T>, new()
    {
        T record = new();
        _documents.Add(new DocumentContainer<T>(firestoreProvider.GetDocument(path), record));
        return record;
    }
}
