using Microsoft.Data.Sqlite;

namespace Kiln;

/// <summary>
/// Preferences that outlive the program. Reading is done in memory; a thread of their own writes the changes a moment after
/// the frame that made them, all of that frame or none. What cannot be written now is tried again until it can.
/// </summary>
public sealed class StoredPreferences : Preferences, IDisposable
{
    private const int RetryMilliseconds = 1000;

    /// <summary>In characters, and far more than any of the game's has. With one of 60 million, it could not begin.</summary>
    private const int LongestText = 8 << 20;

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

    /// <summary>Until it is backed up.</summary>
    private KeyValuePair<string, object?>[]? _atStart;

    private volatile bool _isClosed;

    public StoredPreferences(string path, Log log)
    {
        (_path, _log) = (path, log);
        Load();
        _atStart = [.. Values];
        _writer = new Thread(WriteChanges) { IsBackground = true, Name = "Preferences" };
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

    private void WriteChanges()
    {
        Commit();
        while (!_isClosed)
        {
            _wake.WaitOne(_trouble != SavingProblem.None ? RetryMilliseconds : Timeout.Infinite);
            Commit();
        }
    }

    private void Commit()
    {
        lock (_writing)
        {
            BackUpOnce();
            _beingWritten.Clear();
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
                bool isFirst = _trouble == SavingProblem.None;
                TakeBack(failure);
                if (isFirst && IsDamage(failure))
                {
                    Commit(); // into a new file
                }
            }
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

    /// <summary>The file counts, whatever the copies say: it may come from another computer. They are for one that holds nothing any more.</summary>
    private void Load()
    {
        Dictionary<string, object?>? values = Read(_path, out string? damage);
        if (damage is not null || (values is null && File.Exists(LogPath)))
        {
            SetAside(damage ?? "the file is missing or empty");
        }
        values ??= _waiting = ReadCopy();
        foreach ((string key, object? value) in values)
        {
            if (value is string { Length: > LongestText } text)
            {
                _log.Write($"'{key}' is forgotten: it has {text.Length} characters.", LogKind.Error);
                Keep(key, null);
            }
            else
            {
                Load(key, value!);
            }
        }
    }

    private Dictionary<string, object?> ReadCopy()
    {
        foreach (string copy in new[] { BackupPath, OlderBackupPath })
        {
            if (Read(copy, out _) is { Count: > 0 } values)
            {
                _log.Write($"The game goes on with the preferences that it had when it last began: {copy}", LogKind.Warning);
                return values;
            }
        }
        return [];
    }

    /// <summary>
    /// Null for a file that is missing, empty or damaged. Closing it brings its log into it: if the log gets lost later, that costs
    /// one session, not all since the last good end.
    /// </summary>
    private static Dictionary<string, object?>? Read(string path, out string? damage)
    {
        damage = null;
        if (new FileInfo(path) is not { Exists: true, Length: > 0 })
        {
            return null;
        }
        try
        {
            using PreferenceFile file = new(path);
            return file.Read();
        }
        catch (SqliteException failure) when (IsDamage(failure))
        {
            damage = failure.Message;
            return null;
        }
        catch (SqliteException failure)
        {
            // A sound file that somebody else holds: without it, the game would start over and later write over it.
            throw new IOException($"Your progress cannot be read at the moment:\n{path}\n\n{failure.Message}", failure);
        }
    }

    /// <summary>What cannot be read is never written over: somebody may still be able to save something.</summary>
    private void SetAside(string reason)
    {
        _file?.Dispose();
        _file = null;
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

    /// <summary>Before the first change is written: whichever file gets lost from then on, the state at the start is in another one.</summary>
    private void BackUpOnce()
    {
        if (_atStart is not { Length: > 0 } values)
        {
            return; // somebody who has lost everything may still want the last copy
        }
        _atStart = null;
        try
        {
            BackUp(values);
        }
        catch (Exception failure)
        {
            // What is only for the worst case must not bring it about.
            _log.Write($"The preferences could not be backed up: {failure.Message}", LogKind.Warning);
        }
    }

    private void BackUp(IEnumerable<KeyValuePair<string, object?>> values)
    {
        string beside = BackupPath + ".part";
        File.Delete(beside);
        try
        {
            using (PreferenceFile file = new(beside))
            {
                file.Write(values);
            }
            if (File.Exists(BackupPath))
            {
                File.Move(BackupPath, OlderBackupPath, overwrite: true);
            }
            File.Move(beside, BackupPath, overwrite: true);
        }
        finally
        {
            File.Delete(beside); // on a full disk, others need the room
            File.Delete(beside + "-wal");
        }
    }

    /// <summary>A file that ends too early is damaged too: read once more, it has zeros in place of what is missing, and says nothing.</summary>
    private static bool IsDamage(Exception failure) => failure is SqliteException
    {
        SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB
    } or SqliteException { SqliteExtendedErrorCode: SQLitePCL.raw.SQLITE_IOERR_SHORT_READ };
}
