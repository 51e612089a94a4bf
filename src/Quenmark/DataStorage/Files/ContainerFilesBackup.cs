using System.Globalization;
using Kiln;
using Quenmark.BiAnalytics.Storage;
using Quenmark.DataStorage.Values;

namespace Quenmark.DataStorage.Files;

/// <summary>Lines in a row of backup files beside a main one. Each saving goes to the next file, and then always to the last.</summary>
public sealed class ContainerFilesBackup
{
    public const int InvalidBackupId = -1;

    private readonly IStorageValueContainer<int> _valueIdBackup;
    private readonly ITextFileStorage[] _filesBackup;
    private int _backupIdLast;

    public ContainerFilesBackup(
        string pathFileMain,
        ConfigStorageFileBackup configStorageFileBackup,
        IStorageValueContainer<int> valueIdBackup,
        IFactoryStorageFileText factoryStorageFileText,
        IBuilderPathBackup builderPathBackup)
    {
        _valueIdBackup = valueIdBackup;
        _filesBackup =
        [
            .. Enumerable.Range(0, Math.Max(0, configStorageFileBackup.CountBackups))
                .Select(i => factoryStorageFileText.Create(builderPathBackup.BuildPathBackup(pathFileMain, i.ToString(CultureInfo.InvariantCulture)))),
        ];
        // There may have been more of them in the last run.
        _backupIdLast = Math.Min(valueIdBackup.GetValue(), _filesBackup.Length - 1);
    }

    public void Save(string value)
    {
        if (_filesBackup.Length > 0)
        {
            int next = Math.Clamp(_backupIdLast + 1, 0, _filesBackup.Length - 1);
            UpdateBackupIdLast(next);
            _filesBackup[next].StreamAddLineAndSave(value);
        }
    }

    /// <summary>Deletes the first lines of every backup. The next saving begins with the first file again.</summary>
    public void Delete(int linesCount)
    {
        foreach (ITextFileStorage file in _filesBackup)
        {
            file.StreamDeleteLines(linesCount, out _);
        }
        UpdateBackupIdLast(InvalidBackupId);
    }

    /// <summary>The newest first. Those behind the last used one are from before the last deletion.</summary>
    public IEnumerable<ITextFileStorage> GetBackupsSequence()
    {
        for (int i = 0, last = _backupIdLast; last >= 0 && i < _filesBackup.Length; i++)
        {
            yield return _filesBackup[(last - i + _filesBackup.Length) % _filesBackup.Length];
        }
    }

    /// <summary>Savings may come from any thread; what is remembered is written by the game's own.</summary>
    private void UpdateBackupIdLast(int value)
    {
        _backupIdLast = value;
        Host.Current.Post(() => _valueIdBackup.SetValue(_backupIdLast));
    }
}
