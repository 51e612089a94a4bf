/*
 * Creates the storage for a text file from its main path alone; companion paths are the
 * implementation's concern.
 */
using Quenmark.BiAnalytics.Storage;

namespace Quenmark.DataStorage.Files;

public interface IFactoryStorageFileText
{
    TextFileStorage Create(string pathMain);
}
