/*
 * Appends fixed suffixes to the given path, so the temporary file and the replaced copy lie beside
 * the main one.
 */
namespace Quenmark.DataStorage.Files;

public sealed class BuilderPathStorageFile : IBuilderPathStorageFile
{
    private const string Tmp = "____tmp", BackupReplace = "____backup";

    public string BuildPathTemp(string id) => id + Tmp;

    public string BuildPathBackupReplace(string id) => id + BackupReplace;
}
