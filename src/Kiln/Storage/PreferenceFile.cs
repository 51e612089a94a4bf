using Microsoft.Data.Sqlite;

namespace Kiln;

/// <summary>Preferences on disk: one table, written ahead of time into a log, so that a killed program never leaves half a change.</summary>
internal sealed class PreferenceFile : IDisposable
{
    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _makeTable, _put, _delete;

    public PreferenceFile(string path)
    {
        SqliteConnectionStringBuilder options = new() { DataSource = path, Pooling = false, DefaultTimeout = 5 };
        _connection = new SqliteConnection(options.ToString());
        try
        {
            _connection.Open();
            // One by one: of several in one command, only the first can say that it has failed.
            // We are the only ones here, which spares the file of shared memory; and a lost power line may cost the last changes,
            // but never the file, without waiting for the disk at every commit.
            Ask("PRAGMA locking_mode = EXCLUSIVE");
            Ask("PRAGMA journal_mode = WAL");
            Ask("PRAGMA synchronous = NORMAL");
            if (Ask("PRAGMA quick_check(1)") is not "ok")
            {
                throw new SqliteException("database disk image is malformed", SQLitePCL.raw.SQLITE_CORRUPT);
            }
            _makeTable = Make("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
            _put = Make("INSERT OR REPLACE INTO preferences VALUES ($key, $value)", "$key", "$value");
            _delete = Make("DELETE FROM preferences WHERE key = $key", "$key");
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>Null when nothing was ever written. A player who has started anew leaves an empty table.</summary>
    public Dictionary<string, object?>? Read()
    {
        if (Ask("SELECT 1 FROM sqlite_master WHERE name = 'preferences'") is null)
        {
            return null;
        }
        Dictionary<string, object?> values = [];
        using SqliteCommand select = Make("SELECT key, value FROM preferences");
        using SqliteDataReader reader = select.ExecuteReader();
        while (reader.Read())
        {
            values.Add(reader.GetString(0), reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                string text => text,
                _ => float.NaN, // the file knows no such number and keeps nothing instead
            });
        }
        return values;
    }

    /// <summary>All or nothing, the table included. What is null goes away.</summary>
    public void Write(IEnumerable<KeyValuePair<string, object?>> changes)
    {
        using SqliteTransaction transaction = _connection.BeginTransaction();
        (_makeTable.Transaction, _put.Transaction, _delete.Transaction) = (transaction, transaction, transaction);
        _makeTable.ExecuteNonQuery();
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

    public void Dispose()
    {
        _makeTable.Dispose();
        _put.Dispose();
        _delete.Dispose();
        _connection.Dispose();
    }

    /// <summary>The first answer. A command that is left to the garbage collector would hold the file for as long.</summary>
    private object? Ask(string text)
    {
        using SqliteCommand command = Make(text);
        return command.ExecuteScalar();
    }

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
