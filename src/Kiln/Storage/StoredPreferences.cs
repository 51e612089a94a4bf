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
    private volatile string _trouble = "";
    private volatile bool _isClosed;

    public StoredPreferences(string path, Log log)
    {
        (_path, _log) = (path, log);
        Load();
        KeyValuePair<string, object?>[] atStart = [.. Values];
        _writer = new Thread(() => WriteChanges(atStart)) { IsBackground = true, Name = "Preferences" };
        _writer.UnsafeStart();
    }

    public override string Problem => _trouble.Length > 0 ? _trouble : LastingProblem;

    /// <summary>The file will not last, for this reason.</summary>
    internal string LastingProblem { get; init; } = "";

    /// <summary>As the file was when the program last began.</summary>
    private string BackupPath => Path.ChangeExtension(_path, ".backup.db");

    public void Dispose()
    {
        if (_isClosed)
        {
            return;
        }
        SaveNow();
        if (_trouble.Length > 0)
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
        BackUp(atStart);
        while (!_isClosed)
        {
            _wake.WaitOne(_trouble.Length > 0 ? RetryMilliseconds : Timeout.Infinite);
            Commit();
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
                if (_trouble.Length > 0)
                {
                    _trouble = "";
                    _log.Write("The game can save again.");
                }
            }
            catch (SqliteException failure)
            {
                TakeBack(failure);
            }
            _beingWritten.Clear();
        }
    }

    /// <summary>The changes wait for the next time; newer ones hold.</summary>
    private void TakeBack(SqliteException failure)
    {
        if (_trouble.Length == 0)
        {
            string reason = failure.SqliteErrorCode == SQLitePCL.raw.SQLITE_FULL ? "The disk is full." : failure.Message;
            _trouble = $"Your progress cannot be saved at the moment.\nThe game keeps trying.\n\n{reason}";
            _log.Write(_trouble, LogKind.Error);
        }
        IEnumerable<KeyValuePair<string, object?>> lost = _beingWritten;
        if (IsDamage(failure))
        {
            SetAside(failure);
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

    private void Load()
    {
        if (new FileInfo(_path) is { Exists: true, Length: > 0 })
        {
            SqliteException? failure = TryLoad();
            if (failure is not null && !IsDamage(failure))
            {
                // A sound file that somebody else holds: without it, the game would start over and later write over it.
                throw new IOException($"Your progress cannot be read at the moment:\n{_path}\n\n{failure.Message}", failure);
            }
            if (failure is null || !SetAside(failure))
            {
                return;
            }
        }
        if (File.Exists(BackupPath))
        {
            File.Copy(BackupPath, _path, overwrite: true);
            if (TryLoad() is null)
            {
                _log.Write("The game goes on with the preferences that it had when it last began.", LogKind.Warning);
                return;
            }
            File.Delete(_path);
        }
        TryLoad();
    }

    /// <returns>Why not.</returns>
    private SqliteException? TryLoad()
    {
        try
        {
            _file = new PreferenceFile(_path);
            foreach ((string key, object? value) in _file.Read())
            {
                Load(key, value!);
            }
            return null;
        }
        catch (SqliteException failure)
        {
            _file?.Dispose();
            _file = null;
            return failure;
        }
    }

    /// <summary>A damaged file is never written over: somebody may still be able to save something.</summary>
    private bool SetAside(SqliteException damage)
    {
        _file?.Dispose();
        _file = null;
        int number = 1;
        while (File.Exists(Place(number)))
        {
            number++;
        }
        try
        {
            File.Move(_path, Place(number));
            if (File.Exists(_path + "-wal"))
            {
                File.Move(_path + "-wal", Place(number) + "-wal");
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false; // the next writing meets the same damage, and tries this again
        }
        _log.Write($"The preferences are damaged ({damage.Message}). Their file is kept as {Place(number)}.", LogKind.Error);
        return true;

        string Place(int number) => Path.ChangeExtension(_path, $".damaged-{number}.db");
    }

    private void BackUp(KeyValuePair<string, object?>[] values)
    {
        try
        {
            string beside = BackupPath + ".part";
            File.Delete(beside);
            using (PreferenceFile file = new(beside))
            {
                file.Write(values);
            }
            File.Move(beside, BackupPath, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException)
        {
            _log.Write($"The preferences could not be backed up: {failure.Message}", LogKind.Warning);
        }
    }

    private static bool IsDamage(SqliteException failure) =>
        failure.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB;
}
