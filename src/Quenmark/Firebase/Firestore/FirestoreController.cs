using Platform.Cloud;

namespace QuenMark.Firebase.Firestore;

public sealed class FirestoreController(ICloudDatabase database) : IFirestoreController
{
    public T Bind<T>(string path) where T : FirestoreDocument<T>, new()
    {
        int slash = path.LastIndexOf('/');
        ArgumentOutOfRangeException.ThrowIfNegative(slash, nameof(path));
        return new T { Reference = database.GetDocument(path[..slash], path[(slash + 1)..]) };
    }
}
