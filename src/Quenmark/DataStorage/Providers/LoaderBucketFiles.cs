/*
 * Serves both bucket collections, which leave to it the loading and the making of further buckets.
 * Load creates, reads and hands over the documents in the order of their numbers. The first error
 * ends the loop and is logged: with three buckets and an error at number 2, only bucket 1 is added
 * and IsLoaded keeps its former value.
 */
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Documents;

namespace Quenmark.DataStorage.Providers;

/// <summary>Makes the bucket documents 1 to n of a collection.</summary>
internal sealed class LoaderBucketFiles(IFactoryDocumentFileBucket<DocumentStoredFile> factoryDocumentBucket, int countBuckets, IInternalLogger logger)
{
    /// <summary>Stays so, whatever a later load does.</summary>
    public bool IsLoaded { get; private set; }

    public DocumentStoredFile Create(int number) => factoryDocumentBucket.Create(number);

    public void Load<TSavedState>(Action<DocumentStoredFile> add)
    {
        try
        {
            for (int number = 1; number <= countBuckets; number++)
            {
                DocumentStoredFile document = Create(number);
                // Read before it is added, so a document whose reading throws does not reach the
                // collection.
                document.Read<TSavedState>();
                add(document);
            }
            IsLoaded = true;
        }
        catch (Exception failure)
        {
            logger.LogException(failure);
        }
    }
}
