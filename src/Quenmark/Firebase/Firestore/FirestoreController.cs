using Platform.Cloud;
using QuenMark.Firebase.Firestore.Providers;

namespace QuenMark.Firebase.Firestore;

public sealed class FirestoreController : IFirestoreController
{
    private readonly FirestoreProvider _firestoreProvider;
    private readonly DocumentProvider _documentProvider;
    private readonly CollectionProvider _collectionProvider = new();

    public FirestoreController(ICloudDatabase? database)
    {
        _firestoreProvider = new FirestoreProvider(database);
        _documentProvider = new DocumentProvider(_firestoreProvider);
    }

    public bool IsInitialized { get; private set; }

    public bool Initialize() =>
        IsInitialized = _firestoreProvider.Initialize() && _documentProvider.Initialize() && _collectionProvider.Initialize();

    public T Bind<T>(string path) where T : FirestoreDocument<T>, new() => _documentProvider.Bind<T>(path);
}
