/*
 * Follows document data from single fields through providers and buckets to the handlers that save
 * it. Storages write into documents, documents report changes to a composite handler, and buckets
 * pack several small documents into one stored document. The tests use the real document factory,
 * wrapped to list the bucket numbers it was asked for and to fail on demand. Providers and
 * collections have to be loaded before they give out or accept data.
 */
using Kiln;
using Quenmark.DataStorage.Changes;
using Quenmark.DataStorage.Documents;
using Quenmark.DataStorage.Providers;
using Quenmark.DataStorage.Saving;
using Quenmark.DataStorage.States;

namespace Quenmark.Tests.DataStorage;

public sealed class DocumentsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly LoggedExceptions _logged = new();
    private readonly HandlerDocumentSaveFile _saving = new();
    private readonly HandlerDocumentSaveComposite<DocumentStoredFile> _composite;
    private readonly Factory _factory;

    public DocumentsTests()
    {
        // The composite has to skip the null and ask the refusing handler before passing a change
        // on. Otherwise that handler throws, which would show among the logged exceptions.
        _composite = new HandlerDocumentSaveComposite<DocumentStoredFile>([null, new Refusing(), _saving], _logged.Logger);
        _factory = new Factory(_composite, _logged);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>From a field to the saved document.</summary>
    [Fact]
    public void AChangeGoesAllTheWay()
    {
        _ = new ServiceSendChangesTimer([_composite], _logged.Logger, cooldown: 1);
        ProviderDocumentStoredFile provider = new(_factory, _logged.Logger);
        StorageDocument<DocumentStoredFile> storage = new(provider);
        // Nothing is loaded yet, so this write is dropped without an error.
        storage.SetInt("lost", 1);
        provider.Load();
        storage.SetFloat("a", 1.5f);
        storage.SetString("b", "letters");
        Assert.Equal((false, 1.5f, 0), (storage.Has("lost"), storage.GetFloat("a", 9), storage.GetInt("b", 9)));
        // An int read of the same letters gave 0, not the fallback, but a long read throws.
        Assert.Throws<FormatException>(() => storage.GetLong("b", 9));
        // This int bypasses the storage. It then reads as a null text and as 0, and neither
        // fallback is used.
        provider.GetDocument()!.UpdateField("c", 3);
        Assert.Equal((null, 0), (storage.GetString("c", "default"), storage.GetInt("c", 9)));
        Assert.True(_composite.HasChangesToSend());
        _host.StepFor(1.1f);
        Assert.False(_composite.HasChangesToSend());
        // The id comes from the pattern "b{0}" and bucket number 1.
        Assert.Equal("b1", provider.GetDocument()!.Id);
        Assert.Empty(_logged.Take());
    }

    [Fact]
    public void StatesFillBucketAfterBucketAndStayInTheirs()
    {
        // No buckets exist at first and each holds two states: a and b fill number 1, c opens
        // number 2.
        ProviderCollectionStatesBucketFile<string> states = new(_factory, countBuckets: 0, limitDocumentsCount: 2, _logged.Logger);
        states.Load();
        foreach (string id in new[] { "a", "b", "c" })
        {
            states.SetState(id, id);
        }
        Assert.Equal([1, 2], _factory.Made);
        // Setting null removes the state, so b and c are the two that remain.
        states.SetState("a", null);
        states.SetState("c", "new");
        Assert.Equal((null, "new", 2), (states.GetState("a"), states.GetState("c"), states.GetStates().Count));

        states.SetState("b", null);
        // Bucket 1 has lost both states and can go. Bucket 2 has room for one more beside c, so d
        // and e need just one new bucket, and its number must not collide with 2.
        states.CleanupEmptyBuckets();
        states.SetState("d", "d");
        states.SetState("e", "e");
        Assert.Equal([1, 2, 3], _factory.Made); // 2 is still in use
    }

    [Fact]
    public void DocumentsShareABucket()
    {
        DocumentStoredFile bucketDocument = _factory.Create(1);
        bucketDocument.UpdateField("d1", new Dictionary<string, object?> { ["a"] = 1 });
        // A value that is no dictionary reads as an empty document, but it still takes one of the
        // two places.
        bucketDocument.UpdateField("d2", 5);
        BucketDocuments<DocumentStoredFile> bucket = new(bucketDocument, limitDocumentsCount: 2);
        DocumentStoredFromBucket<DocumentStoredFile> first = bucket.GetDocument("d1")!, second = bucket.GetDocument("d2")!;
        Assert.Equal((1, 0, false), (first.GetData().Count, second.GetData().Count, bucket.CanAddDocument()));
        second.AddFieldChange("b", 2);
        first.Delete();
        // Deleting empties the document's data and leaves its key in the bucket.
        Assert.Empty((IEnumerable<KeyValuePair<string, object?>>)bucketDocument.GetData()!["d1"]!);
        // The first change replaces the 5 with the very dictionary the document works on, so later
        // changes reach the bucket as well.
        Assert.Same(second.GetData(), bucketDocument.GetData()!["d2"]);
    }

    [Fact]
    public void ACollectionOpensBucketsForItsDocuments()
    {
        ProviderCollectionFieldedBucketFile collection = new(_factory, countBuckets: 1, limitDocumentsCount: 1, _logged.Logger);
        FactoryProviderDocumentFromCollection<DocumentStoredFromBucket<DocumentStoredFile>> providers = new(collection);
        IProviderDocumentStored<DocumentStoredFromBucket<DocumentStoredFile>> provider = providers.GetOrCreateDocumentProvider("x");
        Assert.Same(provider, providers.GetOrCreateDocumentProvider("x"));
        // The provider may be handed out before its collection is loaded, and it follows the
        // collection's state afterwards.
        Assert.False(provider.IsLoaded());
        collection.Load();
        Assert.Null(provider.GetDocument());
        Assert.Same(provider.CreateDocument(), provider.GetDocument());
        // With one document per bucket, x fills the first and y needs a second.
        collection.CreateDocumentAndAdd("y");
        Assert.Equal([1, 2], _factory.Made);

        _factory.Failure = new IOException("gone");
        ProviderCollectionFieldedBucketFile broken = new(_factory, countBuckets: 1, limitDocumentsCount: 1, _logged.Logger);
        broken.Load();
        // A failure while loading is logged and not thrown; the collection just stays unloaded.
        Assert.Equal((false, "gone"), (broken.IsLoaded(), Assert.Single(_logged.Take())));
    }

    /// <summary>The real factory, with a list of what it made.</summary>
    private sealed class Factory(IHandlerDocumentSave<DocumentStoredFile> saving, LoggedExceptions logged) : IFactoryDocumentFileBucket<DocumentStoredFile>
    {
        private readonly FactoryDocumentFileBucket _real =
            new(saving, new BuilderPathBucket("root"), "b{0}", new FactoryProviderFile(null!, null!, null!, logged.Logger), logged.Logger);

        public List<int> Made { get; } = [];

        public Exception? Failure { get; set; }

        public DocumentStoredFile Create(int index)
        {
            // Throws before the number is noted, so the list holds only buckets passed on to the
            // real factory.
            if (Failure is not null)
            {
                throw Failure;
            }
            Made.Add(index);
            return _real.Create(index);
        }
    }

    private sealed class Refusing : IHandlerDocumentSave<DocumentStoredFile>
    {
        public bool HasChangesToSend() => false;

        public bool CanAddChange(DocumentStoredFile document) => false;

        /// <summary>
        /// Reached only if a caller ignores the refusal above.
        /// </summary>
        public void AddDocumentChange(DocumentStoredFile document, string key, object? value) => throw new InvalidOperationException();

        public void PrepareChangesToSend()
        {
        }

        public Task SendChanges() => Task.CompletedTask;
    }
}
