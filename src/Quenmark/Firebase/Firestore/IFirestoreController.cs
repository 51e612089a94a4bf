namespace QuenMark.Firebase.Firestore;

/// <summary>The player's documents in the cloud.</summary>
public interface IFirestoreController
{
    /// <summary>False without a database. Nothing can be bound before.</summary>
    bool Initialize();

    /// <summary>A new record for a document. Nothing is read yet.</summary>
    /// <param name="path">Collection and id, like <c>users/abc</c>. A collection may lie in a document of another one.</param>
    T Bind<T>(string path) where T : FirestoreDocument<T>, new();
}
