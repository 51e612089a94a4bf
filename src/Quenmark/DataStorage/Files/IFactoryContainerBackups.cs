/*
 * Creates the backups beside a main file; fileId names the remembered position and is no path.
 */
namespace Quenmark.DataStorage.Files;

public interface IFactoryContainerBackups
{
    ContainerFilesBackup Create(string pathFileMain, string fileId);
}
