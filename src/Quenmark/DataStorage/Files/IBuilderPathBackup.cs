/*
 * Maps a main path and a backup id to a path; different ids must give different paths, or two
 * backups would share a file.
 */
namespace Quenmark.DataStorage.Files;

public interface IBuilderPathBackup
{
    string BuildPathBackup(string pathMain, string id);
}
