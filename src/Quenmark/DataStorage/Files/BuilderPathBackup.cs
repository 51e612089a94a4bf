/*
 * Appends ".bak" and the id to the main path, so "a.log" with id "0" gives "a.log.bak0".
 */
namespace Quenmark.DataStorage.Files;

public sealed class BuilderPathBackup : IBuilderPathBackup
{
    private const string Backup = ".bak";

    public string BuildPathBackup(string pathMain, string id) => pathMain + Backup + id;
}
