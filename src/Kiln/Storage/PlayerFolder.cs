namespace Kiln;

/// <summary>The folder with everything that belongs to the player. One copy of the game at a time may use it.</summary>
public sealed class PlayerFolder : IDisposable
{
    private const string PreferencesName = "preferences.db";

    /// <summary>In milliseconds. A game whose window has closed may still be busy with its sound device.</summary>
    private const int LongestEnding = 2000, Pause = 50;

    private readonly StoredPreferences _preferences;

    /// <summary>None on a copy that goes with the game.</summary>
    private readonly FileStream? _claim;

    private PlayerFolder(string path, Log log, FileStream? claim, SavingProblem problem = SavingProblem.None)
    {
        (Path, _claim) = (path, claim);
        _preferences = new StoredPreferences(System.IO.Path.Combine(path, PreferencesName), log) { LastingProblem = problem };
    }

    public string Path { get; }

    public Preferences Preferences => _preferences;

    /// <summary>
    /// Where a game keeps its things on this system. The variable named after the game, like <c>NORVALE_DATA</c>, moves it.
    /// </summary>
    public static string Find(string game)
    {
        if (Environment.GetEnvironmentVariable($"{game.ToUpperInvariant()}_DATA") is { Length: > 0 } moved)
        {
            return System.IO.Path.GetFullPath(moved);
        }
        Environment.SpecialFolder data = OperatingSystem.IsLinux()
            ? Environment.SpecialFolder.LocalApplicationData // XDG_DATA_HOME; the other one is for settings there
            : Environment.SpecialFolder.ApplicationData;
        return System.IO.Path.Combine(Environment.GetFolderPath(data, Environment.SpecialFolderOption.DoNotVerify), game);
    }

    /// <summary>Where nothing can be written, the game works on a copy that goes with it, and <see cref="Preferences.Problem"/> says so.</summary>
    /// <exception cref="FolderInUseException">Another copy of the game runs.</exception>
    /// <exception cref="IOException">The player's progress is there, and cannot be read now.</exception>
    public static PlayerFolder Open(string path, Log log)
    {
        try
        {
            Directory.CreateDirectory(path);
            // A name of its own: another copy of the game may begin at the same moment.
            using FileStream probe = File.Create(System.IO.Path.Combine(path, $".probe-{Environment.ProcessId}"), 1, FileOptions.DeleteOnClose);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return OpenCopy(path, log, failure.Message);
        }
        FileStream claim = Claim(path);
        try
        {
            return new PlayerFolder(path, log, claim);
        }
        catch
        {
            claim.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        _preferences.Dispose();
        if (_claim is null)
        {
            Directory.Delete(Path, recursive: true);
        }
        _claim?.Dispose();
    }

    private static PlayerFolder OpenCopy(string path, Log log, string reason)
    {
        log.Write($"Nothing can be saved: the game may not write into {path}. {reason}", LogKind.Error);
        string copy = Directory.CreateTempSubdirectory("game-").FullName;
        foreach (string name in new[] { PreferencesName, PreferencesName + "-wal" })
        {
            string file = System.IO.Path.Combine(path, name);
            if (File.Exists(file))
            {
                File.Copy(file, System.IO.Path.Combine(copy, name));
            }
        }
        return new PlayerFolder(copy, log, null, SavingProblem.FolderLocked);
    }

    private static FileStream Claim(string path)
    {
        for (int waited = 0; ; waited += Pause)
        {
            try
            {
                // The system lets go of it when the program ends, however that comes.
                return new FileStream(System.IO.Path.Combine(path, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                if (waited >= LongestEnding)
                {
                    throw new FolderInUseException(path);
                }
            }
            Thread.Sleep(Pause); // there are no frames yet
        }
    }
}
