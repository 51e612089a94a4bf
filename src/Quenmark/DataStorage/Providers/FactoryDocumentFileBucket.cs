/*
 * Builds the document of one bucket by turning its number into an id and the id into a path. The
 * template "bucket_{0}" with index 3 gives "bucket_3", and the same number gives the same id in a
 * later run. Each call makes a new document, but they share one save handler. The file provider
 * may be null and is passed on as it is.
 */
using System.Globalization;
using Quenmark.BiAnalytics.Logging;
using Quenmark.DataStorage.Documents;
using Quenmark.DataStorage.Saving;

namespace Quenmark.DataStorage.Providers;

/// <param name="templateBucketId">{0} is the number of the bucket.</param>
public sealed class FactoryDocumentFileBucket(
    IHandlerDocumentSave<DocumentStoredFile> handlerDocumentSave,
    IBuilderPathBucket builderPathBucket,
    string templateBucketId,
    IFactoryProviderFile factoryProviderFile,
    IInternalLogger logger) : IFactoryDocumentFileBucket<DocumentStoredFile>
{
    public DocumentStoredFile Create(int index)
    {
        string id = string.Format(CultureInfo.InvariantCulture, templateBucketId, index);
        return new DocumentStoredFile(id, factoryProviderFile.Create(builderPathBucket.BuildPath(id), id), handlerDocumentSave, logger);
    }
}
