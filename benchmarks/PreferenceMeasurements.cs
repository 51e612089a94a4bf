/*
 * Times 10,000 writes, ten to a commit, into a bare SQLite table and through the preferences of a
 * PlayerFolder. Run makes three rounds, each in a fresh folder; RunOnce does the writing, and
 * MeasureOpening then opens the same two stores again. The preferences are written twice, first
 * with a Save after every ten writes, then with a host frame in its place, which separates waiting
 * from the cost inside frames. The folder must be closed before it is opened again.
 */
using Kiln;
using Microsoft.Data.Sqlite;

namespace Norvale.Benchmarks;

/// <summary>Saving the player's progress, beside SQLite alone doing the same commits.</summary>
public sealed class PreferenceMeasurements : Measurement
{
    private const int Frames = 1000, WritesInFrame = 10;

    /// <summary>
    /// 10,000 writes over 500 keys: each pass writes a key 20 times, so nearly all writes replace a
    /// value instead of adding a row.
    /// </summary>
    private static readonly string[] Keys = [.. Enumerable.Range(0, 500).Select(static i => $"_Key{i}")];

    public override string Name => "preferences";

    public override void Run()
    {
        string path = Directory.CreateTempSubdirectory("bench-").FullName;
        for (int round = 0; round < 3; round++)
        {
            // Round 0 pays for code that runs for the first time, so only its opening is printed,
            // under a name of its own. Rounds 1 and 2 print everything.
            RunOnce(Directory.CreateDirectory(Path.Combine(path, $"{round}")).FullName, isWarm: round > 0);
        }
        Directory.Delete(path, recursive: true);
    }

    private static void RunOnce(string path, bool isWarm)
    {
        string write = $"{Frames * WritesInFrame:#,0} writes, {WritesInFrame} in a commit";
        double bare = Stopwatches.Milliseconds(() => WriteBare(Path.Combine(path, "bare.db")));
        using PlayerFolder folder = PlayerFolder.Open(path, new Log());
        using HeadlessHost host = new(36, 64) { Preferences = folder.Preferences };
        double waited = Stopwatches.Milliseconds(() => Write(folder.Preferences, folder.Preferences.Save));
        double played = Stopwatches.Milliseconds(() => Write(folder.Preferences, () => host.RunFrame(HeadlessHost.FrameTime)));
        // Measures what the frames before it left unsaved.
        double rest = Stopwatches.Milliseconds(folder.Preferences.Save);
        if (isWarm)
        {
            Console.WriteLine($"  {write}: SQLite alone {bare:0} ms, Kiln waiting for each {waited:0} ms");
            Console.WriteLine($"  {write}: the frames spend {played:0.0} ms on it; after the last one the disk needs {rest:0.0} ms more");
        }
        // Closed here and not at the end of the method, because MeasureOpening opens the same
        // path.
        folder.Dispose();
        MeasureOpening(path, isWarm ? "opening" : "opening for the first time");
    }

    private static void MeasureOpening(string path, string name)
    {
        SqliteConnection? connection = null;
        PlayerFolder? folder = null;
        double bare = Stopwatches.Milliseconds(() => connection = OpenBare(Path.Combine(path, "bare.db")));
        double opened = Stopwatches.Milliseconds(() => folder = PlayerFolder.Open(path, new Log()));
        Console.WriteLine($"  {name}, {Keys.Length} values: SQLite alone {bare:0.0} ms, Kiln {opened:0.0} ms with all values read");
        connection?.Dispose();
        folder?.Dispose();
    }

    private static void Write(Preferences preferences, Action endFrame)
    {
        for (int frame = 0, value = 0; frame < Frames; frame++)
        {
            for (int i = 0; i < WritesInFrame; i++, value++)
            {
                // The counter runs on across frames: frame 0 takes _Key0 to _Key9, and frame 50
                // starts at _Key0 again.
                preferences.SetInt(Keys[value % Keys.Length], preferences.GetInt(Keys[value % Keys.Length]) + 1);
            }
            endFrame();
        }
    }

    private static void WriteBare(string path)
    {
        using SqliteConnection connection = OpenBare(path);
        using SqliteCommand put = connection.CreateCommand();
        put.CommandText = "INSERT INTO preferences VALUES ($key, $value) ON CONFLICT DO UPDATE SET value = $value";
        SqliteParameter key = put.Parameters.AddWithValue("$key", ""), number = put.Parameters.AddWithValue("$value", 0);
        for (int frame = 0, value = 0; frame < Frames; frame++)
        {
            using SqliteTransaction commit = connection.BeginTransaction();
            // The command is reused, and SQLite's provider refuses to execute one that does not
            // carry the connection's open transaction.
            put.Transaction = commit;
            for (int i = 0; i < WritesInFrame; i++, value++)
            {
                (key.Value, number.Value) = (Keys[value % Keys.Length], value);
                put.ExecuteNonQuery();
            }
            commit.Commit();
        }
    }

    private static SqliteConnection OpenBare(string path)
    {
        // With pooling, Dispose would keep the file open: a later opening would cost next to
        // nothing, and deleting the folder could fail.
        SqliteConnection connection = new($"Data Source={path};Pooling=False");
        connection.Open();
        using SqliteCommand begin = connection.CreateCommand();
        // With a write-ahead log, NORMAL does not sync the disk at every commit. The value column
        // has no type, so numbers are stored as they come.
        begin.CommandText = """
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID;
            """;
        begin.ExecuteNonQuery();
        return connection;
    }
}
