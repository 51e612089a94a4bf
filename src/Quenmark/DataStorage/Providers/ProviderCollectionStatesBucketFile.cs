/*
 * Fills the state buckets from numbered files through LoaderBucketFiles, which reads each document
 * with TSavedState as its type. Documents arrive as 1, 2, 3 and so on, which keeps the numbers
 * given by the base in step with the ids of the files.
 */
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

public class ProviderCollectionStatesBucketFile<TSavedState>(
    IFactoryDocumentFileBucket<DocumentStoredFile> factoryDocumentBucket, int countBuckets, int limitDocumentsCount, IInternalLogger logger)
    : ProviderCollectionStatesBucketBase<TSavedState, DocumentStoredFile>(limitDocumentsCount), ILoader
    where TSavedState : class
{
    private readonly LoaderBucketFiles _files = new(factoryDocumentBucket, countBuckets, logger);

    public virtual void Load()
    {
        // Prevents double buckets and also makes the numbering begin at 1 again, as the loader
        // does.
        ClearBuckets();
        _files.Load<TSavedState>(document => AddBucket(document));
    }

    public override bool IsLoaded() => _files.IsLoaded;

    protected override DocumentStoredFile CreateNewDocumentBucket(int indexDocument) => _files.Create(indexDocument);
}
