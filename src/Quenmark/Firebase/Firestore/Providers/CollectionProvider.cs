namespace QuenMark.Firebase.Firestore.Providers;

public interface ICollectionProvider
{
    bool Initialize();
}

/// <summary>For whole collections. Nothing is stored in that way yet.</summary>
public sealed class CollectionProvider : ICollectionProvider
{
    public bool IsInitialized { get; private set; }

    public bool Initialize() => IsInitialized = true;
}
