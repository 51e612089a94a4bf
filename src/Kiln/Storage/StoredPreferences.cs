using Microsoft.Data.Sqlite;

namespace Kiln;

/// <summary>
/// Preferences that outlive the program. Reading is done in memory; a thread of their own writes the changes a moment after
/// the frame that made them, all of that frame or none. What cannot be written now is tried again until it can.
/// </summary>
public sealed class StoredPreferences : Preferences, IDisposable
{
    private const int RetryMilliseconds = 1000;

    private readonly string _path;
    private readonly Log _log;
    private readonly Thread _writer;
    private readonly AutoResetEvent _wake = new(false);

    /// <summary>Guards the file.</summary>
    private readonly Lock _writing = new();

    /// <summary>Guards the changes.</summary>
    private readonly Lock _changing = new();

    private Dictionary<string, object?> _ofFrame = [], _waiting = [], _beingWritten = [];
    private PreferenceFile? _file;
    private volatile SavingProblem _trouble;
    private int _starts;
    private volatile bool _isClosed;

    public StoredPreferences(string path, Log log)
    {
        (_path, _log) = (path, log);
        Load();
        KeyValuePair<string, object?>[] atStart = [.. Values];
        _writer = new Thread(() => WriteChanges(atStart)) { IsBackground = true, Name = "Preferences" };
        _writer.UnsafeStart();
    }

    public override SavingProblem Problem => _trouble == SavingProblem.None ? LastingProblem : _trouble;

    /// <summary>The file will not last, for this reason.</summary>
    internal SavingProblem LastingProblem { get; init; }

    private string LogPath => _path + "-wal";

    /// <summary>As the file was when the program last began.</summary>
    private string BackupPath => Path.ChangeExtension(_path, ".backup.db");

    /// <summary>The one before.</summary>
    private string OlderBackupPath => Path.ChangeExtension(_path, ".backup-2.db");

    public void Dispose()
    {
        if (_isClosed)
        {
            return;
        }
        SaveNow();
        if (_trouble != SavingProblem.None)
        {
            _log.Write("The game ended before it could save again. The last changes are lost.", LogKind.Error);
        }
        _isClosed = true;
        _wake.Set();
        _writer.Join();
        _file?.Dispose();
        _wake.Dispose();
    }

    protected override void SaveNow()
    {
        SaveSoon();
        Commit();
    }

    protected override void SaveSoon()
    {
        lock (_changing)
        {
            if (_ofFrame.Count == 0)
            {
                return;
            }
            foreach ((string key, object? value) in _ofFrame)
            {
                _waiting[key] = value;
            }
            _ofFrame.Clear();
        }
        _wake.Set();
    }

    protected override void Keep(string key, object? value)
    {
        lock (_changing)
        {
            _ofFrame[key] = value;
        }
    }

    private void WriteChanges(KeyValuePair<string, object?>[] atStart)
    {
        Try(CountStart);
        Try(() => BackUp(atStart));
        while (!_isClosed)
        {
            _wake.WaitOne(_trouble != SavingProblem.None ? RetryMilliseconds : Timeout.Infinite);
            Commit();
        }
    }

    /// <summary>What is only for the worst case must not bring it about.</summary>
    private void Try(Action precaution)
    {
        try
        {
            precaution();
        }
        catch (Exception failure)
        {
            _log.Write($"The preferences could not be backed up: {failure.Message}", LogKind.Warning);
        }
    }

    private void CountStart()
    {
        Commit();
        lock (_writing)
        {
            (_file ??= new PreferenceFile(_path)).Begin(_starts);
        }
    }

    private void Commit()
    {
        lock (_writing)
        {
            lock (_changing)
            {
                (_beingWritten, _waiting) = (_waiting, _beingWritten);
            }
            if (_beingWritten.Count == 0)
            {
                return;
            }
            try
            {
                (_file ??= new PreferenceFile(_path)).Write(_beingWritten);
                if (_trouble != SavingProblem.None)
                {
                    _trouble = SavingProblem.None;
                    _log.Write("The game can save again.");
                }
            }
            catch (Exception failure)
            {
                TakeBack(failure);
            }
            _beingWritten.Clear();
        }
    }

    /// <summary>The changes wait for the next time; newer ones hold.</summary>
    private void TakeBack(Exception failure)
    {
        if (_trouble == SavingProblem.None)
        {
            _trouble = failure is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL } ? SavingProblem.DiskFull : SavingProblem.Other;
            _log.Write($"The game cannot save, and keeps trying. {failure.Message}", LogKind.Error);
        }
        IEnumerable<KeyValuePair<string, object?>> lost = _beingWritten;
        if (IsDamage(failure))
        {
            SetAside(failure.Message);
            lost = [.. lost, .. Values]; // all that the file held is here too
        }
        lock (_changing)
        {
            foreach ((string key, object? value) in lost)
            {
                _waiting.TryAdd(key, value);
            }
        }
    }

    /// <summary>The file, unless a sound copy is newer or the only one that can be read.</summary>
    private void Load()
    {
        bool isThere = new FileInfo(_path) is { Exists: true, Length: > 0 };
        List<KeyValuePair<string, object?>> values = [];
        SqliteException? failure = isThere ? TryRead(_path, out values) : null;
        if (failure is not null && !IsDamage(failure))
        {
            // A sound file that somebody else holds: without it, the game would start over and later write over it.
            throw new IOException($"Your progress cannot be read at the moment:\n{_path}\n\n{failure.Message}", failure);
        }
        int starts = isThere && failure is null ? _starts : -1;
        foreach (string copy in new[] { BackupPath, OlderBackupPath }.OrderByDescending(PreferenceFile.ReadStarts))
        {
            if (PreferenceFile.ReadStarts(copy) > starts && TryRead(copy, out List<KeyValuePair<string, object?>> saved) is null)
            {
                Close();
                SetAside(failure?.Message ?? (isThere ? "the last sessions are missing" : "the file is missing or empty"));
                _log.Write($"The game goes on with the preferences that it had when it last began: {copy}", LogKind.Warning);
                _waiting = new Dictionary<string, object?>(saved);
                Take(saved, _starts);
                return;
            }
        }
        if (starts < 0)
        {
            Close();
            if (failure is not null || File.Exists(LogPath))
            {
                SetAside(failure?.Message ?? "the file is missing or empty");
            }
        }
        Take(values, starts);
    }

    private void Take(List<KeyValuePair<string, object?>> values, int starts)
    {
        _starts = starts + 1;
        foreach ((string key, object? value) in values)
        {
            Load(key, value!);
        }
    }

    private void Close()
    {
        _file?.Dispose();
        _file = null;
    }

    /// <returns>Why not.</returns>
    private SqliteException? TryRead(string path, out List<KeyValuePair<string, object?>> values)
    {
        Close();
        try
        {
            _file = new PreferenceFile(path);
            (values, _starts) = (_file.Read(), _file.Starts);
            return null;
        }
        catch (SqliteException failure)
        {
            Close();
            values = [];
            return failure;
        }
    }

    /// <summary>What cannot be read is never written over: somebody may still be able to save something.</summary>
    private void SetAside(string reason)
    {
        Close();
        int number = 1;
        while (File.Exists(Place(number)) || File.Exists(Place(number) + "-wal"))
        {
            number++;
        }
        try
        {
            // The log first: alone, it would be played into whatever file comes in place of this one.
            Move(LogPath, Place(number) + "-wal");
            Move(_path, Place(number));
            _log.Write($"The preferences are damaged ({reason}). What is left of them is kept as {Place(number)}.", LogKind.Error);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _log.Write($"The preferences are damaged ({reason}), and cannot be put aside now. {failure.Message}", LogKind.Error); // the next writing tries again
        }

        string Place(int number) => Path.ChangeExtension(_path, $".damaged-{number}.db");

        static void Move(string from, string to)
        {
            if (File.Exists(from))
            {
                File.Move(from, to);
            }
        }
    }

    private void BackUp(KeyValuePair<string, object?>[] values)
    {
        if (values.Length == 0 && File.Exists(BackupPath))
        {
            return; // somebody who has lost everything may still want it
        }
        string beside = BackupPath + ".part";
        File.Delete(beside);
        using (PreferenceFile file = new(beside))
        {
            file.Write(values);
            file.Begin(_starts);
        }
        if (File.Exists(BackupPath))
        {
            File.Move(BackupPath, OlderBackupPath, overwrite: true);
        }
        File.Move(beside, BackupPath, overwrite: true);
    }

    private static bool IsDamage(Exception failure) =>
        failure is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB };
}
