using System.Buffers.Binary;
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Kiln;

/// <summary>Preferences on disk: one table, written ahead of time into a log, so that a killed program never leaves half a change.</summary>
internal sealed class PreferenceFile : IDisposable
{
    // We are the only ones here, which spares the file of shared memory; and a lost power line may cost the last changes,
    // but never the file, without waiting for the disk at every commit.
    private const string Settings = """
        PRAGMA locking_mode = EXCLUSIVE;
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID;
        """;

    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _put, _delete;

    public PreferenceFile(string path)
    {
        SqliteConnectionStringBuilder options = new() { DataSource = path, Pooling = false, DefaultTimeout = 5 };
        _connection = new SqliteConnection(options.ToString());
        try
        {
            _connection.Open();
            Make(Settings).ExecuteNonQuery();
            if (Make("PRAGMA quick_check(1)").ExecuteScalar() is not "ok")
            {
                throw new SqliteException("database disk image is malformed", SQLitePCL.raw.SQLITE_CORRUPT);
            }
            _put = Make("INSERT OR REPLACE INTO preferences VALUES ($key, $value)", "$key", "$value");
            _delete = Make("DELETE FROM preferences WHERE key = $key", "$key");
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>How often the program had begun when the file was written: of two files, the higher one is newer.</summary>
    public int Starts => Convert.ToInt32(Make("PRAGMA user_version").ExecuteScalar(), CultureInfo.InvariantCulture);

    /// <summary>The same of a file that nobody has open, without opening it.</summary>
    public static int ReadStarts(string path)
    {
        const int place = 60;
        try
        {
            using FileStream file = File.OpenRead(path);
            Span<byte> head = stackalloc byte[place + sizeof(int)];
            file.ReadExactly(head);
            return BinaryPrimitives.ReadInt32BigEndian(head[place..]);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return -1;
        }
    }

    /// <summary>Brings the log into the file as well: a damaged log then costs one session, not all since the last good end.</summary>
    public void Begin(int starts) => Make(string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {starts}; PRAGMA wal_checkpoint(TRUNCATE)")).ExecuteNonQuery();

    public List<KeyValuePair<string, object?>> Read()
    {
        List<KeyValuePair<string, object?>> values = [];
        using SqliteDataReader reader = Make("SELECT key, value FROM preferences").ExecuteReader();
        while (reader.Read())
        {
            values.Add(new(reader.GetString(0), reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                string text => text,
                _ => float.NaN, // the file knows no such number and keeps nothing instead
            }));
        }
        return values;
    }

    /// <summary>All or nothing. What is null goes away.</summary>
    public void Write(IEnumerable<KeyValuePair<string, object?>> changes)
    {
        using SqliteTransaction transaction = _connection.BeginTransaction();
        (_put.Transaction, _delete.Transaction) = (transaction, transaction);
        foreach ((string key, object? value) in changes)
        {
            SqliteCommand command = value is null ? _delete : _put;
            command.Parameters[0].Value = key;
            if (value is not null)
            {
                command.Parameters[1].Value = value is float.NaN ? DBNull.Value : value;
            }
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    public void Dispose() => _connection.Dispose();

    private SqliteCommand Make(string text, params ReadOnlySpan<string> parameters)
    {
        SqliteCommand command = _connection.CreateCommand();
        command.CommandText = text;
        foreach (string parameter in parameters)
        {
            command.Parameters.AddWithValue(parameter, null);
        }
        return command;
    }
}
