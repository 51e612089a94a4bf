/*
 * Builds the backups of one main file together with the stored number of the backup last used.
 * Create derives a storage key from fileId, so files with different ids remember their positions
 * apart in the one shared storage. Two main files with the same fileId would overwrite each
 * other's position.
 */
using System.Globalization;
using Quenmark.DataStorage.Storages;
using Quenmark.DataStorage.Values;

namespace Quenmark.DataStorage.Files;

/// <param name="storageIdBackup">Remembers which backup was last used.</param>
public sealed class FactoryContainerBackups(
    ConfigStorageFileBackup configStorageFileBackup,
    IBuilderPathBackup builderPathBackup,
    IFactoryStorageFileText factoryStorageFileText,
    IStorage storageIdBackup) : IFactoryContainerBackups
{
    public ContainerFilesBackup Create(string pathFileMain, string fileId) =>
        new(pathFileMain, configStorageFileBackup, CreateValueIdBackup(fileId), factoryStorageFileText, builderPathBackup);

    private StorageValueContainerInt CreateValueIdBackup(string fileId)
    {
        // With the default template, the id "events" gives the key "__backupId/events".
        string key = string.Format(CultureInfo.InvariantCulture, configStorageFileBackup.TemplateStorageKeyBackupId, fileId);
        // ContainerFilesBackup saves to the last number plus one, so from -1 it begins with file
        // 0.
        return new StorageValueContainerInt(storageIdBackup, isMerged: false, key, ContainerFilesBackup.InvalidBackupId);
    }
}
