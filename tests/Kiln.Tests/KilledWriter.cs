/*
 * Starts the test program again as a child process that plays and saves without end, so that a
 * test can kill it at any moment and look at what is left in the folder. Start hands over the
 * folder in an environment variable. PlayIfAsked runs when the module loads, finds the variable
 * and never returns to the tests; without it, the tests run as usual.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Kiln.Tests;

/// <summary>This very program once more, playing as fast as it can until somebody kills it.</summary>
internal static class KilledWriter
{
    private const string Variable = "KILN_TESTS_PLAY_IN";

    public static Process Start(string folder) => Start(folder, Program);

    /// <summary>No file can grow until <see cref="MakeRoom"/>. Linux only.</summary>
    public static Process StartWithoutRoom(string folder) =>
        Start(folder, "/bin/bash", "-c", "trap '' XFSZ; ulimit -S -f 0; exec \"$0\"", Program);

    /// <summary>
    /// Raising the limit again works because only the soft one was lowered, and the id is that of
    /// the game because exec put it in the place of bash.
    /// </summary>
    public static void MakeRoom(Process game)
    {
        using Process change = Process.Start("prlimit", ["--pid", $"{game.Id}", "--fsize=unlimited"]);
        change.WaitForExit();
        Assert.Equal(0, change.ExitCode);
    }

    /// <summary>
    /// An extension of null cuts off .dll, which leaves the name of the executable outside Windows.
    /// </summary>
    private static string Program => Path.ChangeExtension(typeof(KilledWriter).Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null)!;

    private static Process Start(string folder, string program, params string[] arguments)
    {
        ProcessStartInfo start = new(program, arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true, // may lead into a file too
            Environment =
            {
                [Variable] = folder,
                ["DOTNET_EnableDiagnostics"] = "0", // its pipes would outlive it
                ["DOTNET_EnableWriteXorExecute"] = "0", // needs a file that grows
            },
        };
        return Process.Start(start)!;
    }

    [ModuleInitializer]
    internal static void PlayIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { } path)
        {
            return;
        }
        using PlayerFolder folder = PlayerFolder.Open(path, new Log());
        using Host host = new(new Vector2(36, 64)) { Preferences = folder.Preferences };
        for (int move = folder.Preferences.GetInt("moves") + 1; ; move++)
        {
            folder.Preferences.SetInt("moves", move);
            // The length follows from the move, 12 letters at move 12 and none at 5000, so a
            // reader can tell whether board and moves belong together.
            folder.Preferences.SetText("board", new string('x', move % 5000));
            folder.Preferences.SetText("last move", $"{move}");
            host.RunFrame(HeadlessHost.FrameTime);
            if (move % 10 == 0)
            {
                folder.Preferences.Save();
                // Printed only after Save has returned, so whoever reads 20 knows that this save
                // is over.
                Console.WriteLine(move);
            }
        }
    }
}
