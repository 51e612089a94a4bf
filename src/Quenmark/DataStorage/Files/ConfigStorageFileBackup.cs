namespace Quenmark.DataStorage.Files;

/// <param name="CountBackups">How many files the lines are spread over.</param>
/// <param name="TemplateStorageKeyBackupId">Where the last used one is remembered; {0} is the id of the file.</param>
public sealed record ConfigStorageFileBackup(int CountBackups = 0, string TemplateStorageKeyBackupId = "__backupId/{0}");
