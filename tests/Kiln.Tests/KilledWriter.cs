using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Kiln.Tests;

/// <summary>This very program once more, playing as fast as it can until somebody kills it.</summary>
internal static class KilledWriter
{
    private const string Variable = "KILN_TESTS_PLAY_IN";

    public static Process Start(string folder)
    {
        string program = Path.ChangeExtension(typeof(KilledWriter).Assembly.Location, OperatingSystem.IsWindows() ? ".exe" : null);
        ProcessStartInfo start = new(program)
        {
            RedirectStandardOutput = true,
            Environment = { [Variable] = folder, ["DOTNET_EnableDiagnostics"] = "0" }, // its pipes would outlive it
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
            folder.Preferences.SetText("board", new string('x', move % 5000));
            folder.Preferences.SetText("last move", $"{move}");
            host.RunFrame(HeadlessHost.FrameTime);
            if (move % 10 == 0)
            {
                folder.Preferences.Save();
                Console.WriteLine(move);
            }
        }
    }
}
