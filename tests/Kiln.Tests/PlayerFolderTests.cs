/*
 * Checks that a player's preferences survive restarts, kills, damaged files and a full disk. Use
 * opens the folder, hands over its preferences and closes it again, so one call stands for one
 * session and the next sees what reached the disk. While a folder is open it cannot be opened
 * twice, so ReadCopy copies the files with Copy and opens the copy instead. KilledWriter runs a
 * separate process for the tests that need a real kill. The log is shared by these sessions, and
 * an empty history proves that nothing was taken for damage.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Kiln.Tests;

public sealed class PlayerFolderTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees another's files.
    /// </summary>
    private readonly string _path = Directory.CreateTempSubdirectory("kiln-").FullName;
    private readonly Log _log = new() { Output = TextWriter.Null };

    public void Dispose() => Directory.Delete(_path, recursive: true);

    [Fact]
    public void EveryKindOfValueComesBack()
    {
        Use(static preferences =>
        {
            // A zero character, a letter beyond ASCII and both kinds of quotes would expose text
            // that is cut short or pasted into SQL.
            preferences.SetText("text", "a\0b Ж \"'");
            preferences.SetText("empty", "");
            preferences.SetInt("int", int.MinValue);
            preferences.SetFloat("float", 0.1f);
            preferences.SetFloat("whole float", 3);
            // SQLite cannot hold NaN as a number, so this value shows whether it is stored in some
            // other way.
            preferences.SetFloat("no number", float.NaN);
            preferences.SetInt("gone", 1);
            // More than nine million characters: too long to be kept, and it must not take the
            // other values down with it.
            preferences.SetText("endless", new string('a', 9 << 20));
        });
        // A session of its own, so that the value has been on disk before it is deleted.
        Use(static preferences => preferences.Delete("gone"));
        Use(static preferences =>
        {
            Assert.Equal("a\0b Ж \"'", preferences.GetText("text", "?"));
            Assert.Equal("", preferences.GetText("empty", "?"));
            Assert.Equal(int.MinValue, preferences.GetInt("int"));
            Assert.Equal(0.1f, preferences.GetFloat("float"));
            // A whole float keeps its type: asked for as an int it gives the fallback 7, not 3.
            Assert.Equal((3f, 7), (preferences.GetFloat("whole float"), preferences.GetInt("whole float", 7)));
            Assert.Equal(float.NaN, preferences.GetFloat("no number"));
            Assert.False(preferences.Has("gone") || preferences.Has("endless"));
        });
    }

    [Fact]
    public void AKilledGameLosesAtMostItsLastInstant()
    {
        Random random = new(1);
        for (int round = 0; round < 20; round++)
        {
            int promised = 0;
            // A line from the game is its promise that so many moves are saved.
            using (Process game = KilledWriter.Start(_path))
            {
                // Reading 1 to 29 lines lets the kill fall at a different point in each round.
                for (int moves = random.Next(1, 30); moves > 0; moves--)
                {
                    promised = int.Parse(game.StandardOutput.ReadLine()!);
                }
                game.Kill();
                game.WaitForExit();
            }
            Use(preferences =>
            {
                int moves = preferences.GetInt("moves");
                // More than promised is fine, as the game may have saved again after the last line
                // that was read.
                Assert.True(moves >= promised, $"{promised} moves were saved, {moves} are left.");
                // The three values belong to one save and must agree: 5003 moves go with the text
                // "5003" and a board of 3 characters.
                Assert.Equal(($"{moves}", moves % 5000), (preferences.GetText("last move"), preferences.GetText("board").Length));
            });
            // A kill is no damage, so nothing may be reported.
            Assert.Empty(_log.History);
        }
    }

    /// <summary>Coins paid and the hint that they bought: both or neither.</summary>
    [Fact]
    public void TheChangesOfAFrameStayTogether()
    {
        using PlayerFolder folder = PlayerFolder.Open(_path, _log);
        using HeadlessHost host = new() { Preferences = folder.Preferences };
        host.Post(() =>
        {
            folder.Preferences.SetInt("coins", 5);
            folder.Preferences.Save();
            // Save in the middle of a frame must not write half of it: a copy taken here has no
            // coins yet.
            Assert.Equal(0, ReadCopy("coins"));
            folder.Preferences.SetInt("hints", 1);
        });
        // Waits for the later of the two changes; once the hint is on disk, the coins must be
        // there too.
        host.StepUntil(() => ReadCopy("hints") == 1);
        Assert.Equal(5, ReadCopy("coins"));
        folder.Preferences.SetInt("coins", 6);
        // Pausing writes at once, without another frame, since a paused game may not get one.
        host.SetPaused(true);
        Assert.Equal(6, ReadCopy("coins"));
    }

    [Fact]
    public void ADamagedFileIsKeptAndTheLastGoodStateUsed()
    {
        Use(static preferences => preferences.SetInt("coins", 5));
        // The second session leaves a file with 6 and a backup from before it with 5.
        Use(static preferences => preferences.SetInt("coins", 6));
        byte[] damage = [.. Enumerable.Repeat((byte)'?', 5000)];
        File.WriteAllBytes(Path.Combine(_path, "preferences.db"), damage);
        Use(static preferences => Assert.Equal(5, preferences.GetInt("coins")));
        // The damaged file is put aside byte for byte under a new name, not overwritten.
        Assert.Equal(damage, File.ReadAllBytes(Path.Combine(_path, "preferences.damaged-1.db")));
        Assert.Contains(_log.History, static entry => entry.Kind == LogKind.Error && entry.Text.Contains("damaged-1"));

        // Without a main file the backup must be used as well, or this would look like a first
        // start.
        File.Delete(Path.Combine(_path, "preferences.db")); // killed right after it was put aside
        Use(static preferences => Assert.Equal(5, preferences.GetInt("coins")));

        File.WriteAllBytes(Path.Combine(_path, "preferences.db"), damage);
        File.WriteAllBytes(Path.Combine(_path, "preferences.backup.db"), damage);
        Use(static preferences => Assert.Equal(5, preferences.GetInt("coins"))); // there is an older one

        // The pattern also covers the backups and the files put aside, so no good state is left
        // and the game starts empty.
        Array.ForEach(Directory.GetFiles(_path, "preferences*.db"), file => File.WriteAllBytes(file, damage));
        Use(static preferences => Assert.Empty(preferences.Keys));
        // After a start from nothing, saving must work again.
        Use(static preferences => preferences.SetInt("coins", 1));
        Use(static preferences => Assert.Equal(1, preferences.GetInt("coins")));
    }

    /// <summary>A sound file counts, even beside copies that have seen more: it may come from another computer.</summary>
    [Fact]
    public void ProgressFromAnotherComputerIsTaken()
    {
        Use(static preferences => preferences.SetInt("coins", 500));
        byte[] other = File.ReadAllBytes(Path.Combine(_path, "preferences.db"));
        for (int coins = 0; coins < 4; coins++)
        {
            // Four more sessions leave backups that are newer than the file put back below.
            Use(preferences => preferences.SetInt("coins", coins));
        }
        File.WriteAllBytes(Path.Combine(_path, "preferences.db"), other);
        Use(static preferences => Assert.Equal(500, preferences.GetInt("coins")));
        // Opened twice, because the first start must not leave anything that makes the second
        // prefer a newer copy.
        Use(static preferences => Assert.Equal(500, preferences.GetInt("coins")));
        Assert.Empty(_log.History);
    }

    [Fact]
    public void AFileThatIsDamagedWhileTheGameRunsCostsNothing()
    {
        Use(static preferences => preferences.SetInt("coins", 5));
        Use(static preferences => preferences.SetInt("hints", 1));
        Use(preferences =>
        {
            // The session is already open here, so it has read the good state before the file is
            // ruined.
            File.WriteAllBytes(Path.Combine(_path, "preferences.db"), [.. Enumerable.Repeat((byte)'?', 5000)]);
            preferences.SetInt("coins", 6);
        });
        // The hint was not touched in the damaged session, so writing the changed coins alone
        // would not be enough.
        Use(static preferences => Assert.Equal((6, 1), (preferences.GetInt("coins"), preferences.GetInt("hints"))));
    }

    /// <summary>The database would read zeros in place of what is missing.</summary>
    [Fact]
    public void AFileCutShortBesideItsLogIsDamaged()
    {
        // 20000 characters fill several database pages, so a cut at the end of the file hits real
        // data.
        string board = new('x', 20000), copy = "";
        Use(preferences => preferences.SetText("board", board));
        Use(preferences =>
        {
            preferences.SetInt("coins", 5);
            preferences.Save();
            // Copied while the folder is open, so that the write-ahead log still lies beside the
            // database.
            copy = Copy();
        });
        using (FileStream file = File.OpenWrite(Path.Combine(copy, "preferences.db")))
        {
            // Cuts off 4096 bytes, SQLite's default page size, so the length alone still looks
            // like that of a proper database.
            file.SetLength(file.Length - 4096);
        }
        // The second start checks what the repair of the first has left behind.
        for (int start = 0; start < 2; start++)
        {
            using PlayerFolder folder = PlayerFolder.Open(copy, _log);
            Assert.Equal(board, folder.Preferences.GetText("board"));
        }
        Directory.Delete(copy, recursive: true);
    }

    [Fact]
    public void AGameThatBeginsOnAFullDiskSavesWhenThereIsRoom()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Nothing else can limit the files of one program.");
        using Process game = KilledWriter.StartWithoutRoom(_path);
        int moves = int.Parse(game.StandardOutput.ReadLine()!);
        // The game counts its moves though none of them could be written.
        Assert.Equal(0, ReadCopy("moves"));
        KilledWriter.MakeRoom(game);
        // Reading on keeps the writer from blocking on a full pipe. A null line means that it has
        // ended, and without the check this loop would then run forever.
        while (ReadCopy("moves") < moves)
        {
            Assert.NotNull(game.StandardOutput.ReadLine());
        }
        game.Kill();
        game.WaitForExit();
    }

    /// <summary>Whatever becomes of one file after a kill, the next start finds the last one's progress or better.</summary>
    [Fact]
    public void AKilledGameKeepsItsProgressWhateverBecomesOfAFile()
    {
        int promised = 0;
        for (int session = 0; session < 3; session++)
        {
            using Process game = KilledWriter.Start(_path);
            for (int i = 0; i < 3; i++)
            {
                game.StandardOutput.ReadLine();
            }
            game.Kill();
            game.WaitForExit();
            // Taken after the second session, this is the progress the third one starts from. What
            // the third adds may be lost with the damaged file, but nothing older.
            promised = session == 1 ? ReadCopy("moves") : promised;
        }
        // Three files times four kinds of damage make twelve cases, each on a fresh copy of the
        // same killed state.
        foreach (string name in new[] { "preferences.db", "preferences.db-wal", "preferences.backup.db" })
        {
            foreach (string damage in new[] { "missing", "empty", "cut", "garbled" })
            {
                string copy = Copy();
                Damage(Path.Combine(copy, name), damage);
                for (int start = 0; start < 2; start++)
                {
                    using PlayerFolder folder = PlayerFolder.Open(copy, _log);
                    int moves = folder.Preferences.GetInt("moves");
                    Assert.True(moves >= promised, $"{name} {damage}: {promised} moves were there when the last session began, {moves} are left.");
                }
                Directory.Delete(copy, recursive: true);
            }
        }
    }

    [Fact]
    public void AnEmptyStateReplacesNoBackup()
    {
        Use(static preferences => preferences.SetInt("coins", 5));
        // StartAnew leaves an empty state, and the next session opens and closes on it. Neither
        // may push out the backup with 5, which is what the deleted file is replaced from.
        Use(static preferences => preferences.StartAnew());
        Use(static preferences => Assert.Empty(preferences.Keys));
        File.Delete(Path.Combine(_path, "preferences.db"));
        Use(static preferences => Assert.Equal(5, preferences.GetInt("coins")));
    }

    /// <summary>A program that makes a copy of all files, say. The progress must neither be replaced nor start over.</summary>
    [Fact]
    public void AFileThatSomebodyElseHoldsIsLeftAlone()
    {
        Use(static preferences => preferences.SetInt("coins", 5));
        // Without pooling the connection is really closed at the end of the block; a pooled one
        // would keep the file open.
        using (SqliteConnection other = new($"Data Source={Path.Combine(_path, "preferences.db")};Pooling=false"))
        {
            other.Open();
            using SqliteCommand hold = other.CreateCommand();
            hold.CommandText = "BEGIN EXCLUSIVE";
            hold.ExecuteNonQuery();
            // A locked file must end in an error and not be treated as damaged, or it would be put
            // aside and an older state used.
            Assert.Contains("cannot be read", Assert.Throws<IOException>(() => PlayerFolder.Open(_path, _log)).Message);
        }
        Use(static preferences => Assert.Equal(5, preferences.GetInt("coins")));
        Assert.Empty(_log.History);
    }

    [Fact]
    public void OneGameAtATimeHasTheFolder()
    {
        using (PlayerFolder.Open(_path, _log))
        {
            Assert.Contains(_path, Assert.Throws<FolderInUseException>(() => PlayerFolder.Open(_path, _log)).Message);
        }
        PlayerFolder last = PlayerFolder.Open(_path, _log);
        // Open blocks while it waits for the folder, so it runs on another thread.
        Task<PlayerFolder> next = Task.Run(() => PlayerFolder.Open(_path, _log));
        // Still waiting after 200 milliseconds: a folder in use is not refused at once, which lets
        // a quick restart succeed.
        Assert.False(next.Wait(200));
        last.Dispose(); // its window has been gone for a moment
        // Result throws if the waiting Open has failed.
        next.Result.Dispose();
    }

    [Fact]
    public void WhereNothingCanBeWrittenTheGameWorksOnACopy()
    {
        // No folder can be made below a plain file, whatever rights the user has.
        string file = Path.Combine(_path, "file");
        File.WriteAllText(file, "");
        string copy;
        using (PlayerFolder folder = PlayerFolder.Open(Path.Combine(file, "below"), _log))
        {
            copy = folder.Path;
            folder.Preferences.SetInt("coins", 1);
            folder.Preferences.Save();
            // A file that the preferences know nothing of; the temporary copy must be removed
            // together with it.
            File.WriteAllText(Path.Combine(copy, "level"), "");
            Assert.Equal(SavingProblem.FolderLocked, folder.Preferences.Problem);
        }
        Assert.False(Directory.Exists(copy));
    }

    [Fact]
    public void AfterStartingAnewNothingIsWrittenAnyMore()
    {
        Use(static preferences => preferences.SetInt("coins", 5));
        Use(static preferences =>
        {
            preferences.StartAnew();
            // Writes after StartAnew are dropped for the rest of the session, so old values cannot
            // slip into the new start.
            preferences.SetInt("coins", 5);
            Assert.False(preferences.Has("coins"));
        });
        Use(static preferences => Assert.Empty(preferences.Keys));
    }

    /// <summary>
    /// Rewrites a file as missing, empty, cut to half or garbled. The seeds are fixed, so a failure
    /// can be repeated.
    /// </summary>
    private static void Damage(string path, string damage)
    {
        byte[] bytes = File.ReadAllBytes(path);
        if (damage == "garbled")
        {
            // Hits the inside of the file and then its header. A file shorter than 59 bytes would
            // make AsSpan throw.
            new Random(1).NextBytes(bytes.AsSpan(bytes.Length / 3, 40));
            new Random(2).NextBytes(bytes.AsSpan(0, 10));
        }
        File.Delete(path);
        if (damage != "missing")
        {
            File.WriteAllBytes(path, damage switch { "empty" => [], "cut" => bytes[..(bytes.Length / 2)], _ => bytes });
        }
    }

    /// <summary>
    /// One session: what use has changed is on disk when this returns, because disposing the folder
    /// closes it.
    /// </summary>
    private void Use(Action<Preferences> use)
    {
        using PlayerFolder folder = PlayerFolder.Open(_path, _log);
        use(folder.Preferences);
    }

    /// <summary>What would be there if the game were killed now.</summary>
    private int ReadCopy(string key)
    {
        string copy = Copy();
        int value;
        // The folder is closed before its files are deleted, as open files cannot be removed on
        // every system.
        using (PlayerFolder folder = PlayerFolder.Open(copy, _log))
        {
            value = folder.Preferences.GetInt(key);
        }
        Directory.Delete(copy, recursive: true);
        return value;
    }

    /// <summary>As a crash would leave the folder, without what may be gone in a moment.</summary>
    private string Copy()
    {
        string copy = Directory.CreateTempSubdirectory("kiln-").FullName;
        // Takes the database, its backups and the "-wal" file beside them. A file that vanished
        // between the listing and the copy would make File.Copy throw.
        foreach (string file in Directory.GetFiles(_path, "preferences*.db*").Where(static file => !file.Contains(".part") && !file.EndsWith("-journal")))
        {
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        }
        return copy;
    }
}
