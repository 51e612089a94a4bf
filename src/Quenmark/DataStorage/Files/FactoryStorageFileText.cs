/*
 * Derives the temporary and the replace path from the main path and hands over all three. The
 * paths are plain strings, so the compiler would not notice if their order were changed.
 */
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Storage;

namespace Quenmark.DataStorage.Files;

public sealed class FactoryStorageFileText(IBuilderPathStorageFile builderPathStorageFile, IInternalLogger logger) : IFactoryStorageFileText
{
    public TextFileStorage Create(string pathMain) =>
        new(pathMain, builderPathStorageFile.BuildPathTemp(pathMain), builderPathStorageFile.BuildPathBackupReplace(pathMain), logger);
}
