using Platform.Cloud;

namespace QuenMark.Firebase.Firestore.Providers;

public interface IFirestoreProvider
{
    bool Initialize();

    ICloudDocument GetDocument(string path);
}

/// <summary>Finds documents by their path.</summary>
public sealed class FirestoreProvider(ICloudDatabase? database) : IFirestoreProvider
{
    private ICloudDatabase? _firestore;

    public bool IsInitialized => _firestore is not null;

    public bool Initialize()
    {
        _firestore = database;
        return IsInitialized;
    }

    public ICloudDocument GetDocument(string path)
    {
        int slash = path.LastIndexOf('/');
        ArgumentOutOfRangeException.ThrowIfNegative(slash, nameof(path));
        return (_firestore ?? throw new InvalidOperationException("The cloud database is not ready."))
            .GetDocument(path[..slash], path[(slash + 1)..]);
    }
}
