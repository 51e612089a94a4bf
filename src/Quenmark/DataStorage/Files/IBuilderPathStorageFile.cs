/*
 * Derives two companion paths from one id, for which FactoryStorageFileText passes the main path.
 */
namespace Quenmark.DataStorage.Files;

public interface IBuilderPathStorageFile
{
    string BuildPathTemp(string id);

    string BuildPathBackupReplace(string id);
}
