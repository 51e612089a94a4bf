using System.Diagnostics;
using SkiaSharp;

namespace Norvale.Desktop.Tests;

/// <summary>The real program in its real window, with a player's folder of its own.</summary>
internal sealed class RunningGame : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(40);

    private readonly VirtualScreen _screen;
    private readonly Process _program;

    /// <param name="soundDelay">How many times too slowly the sound device asks for more.</param>
    public RunningGame(VirtualScreen screen, string folder, int soundDelay, params ReadOnlySpan<string> arguments)
    {
        _screen = screen;
        ProcessStartInfo start = new(Path.Combine(AppContext.BaseDirectory, "Norvale.Desktop"))
        {
            Environment =
            {
                ["DISPLAY"] = screen.Name,
                ["SDL_AUDIO_DRIVER"] = "dummy",
                ["SDL_AUDIO_DUMMY_TIMESCALE"] = $"{soundDelay}",
                ["NORVALE_DATA"] = folder,
                ["DOTNET_EnableDiagnostics"] = "0", // its pipes would outlive a killed game
            },
            RedirectStandardError = true,
        };
        foreach (string argument in arguments)
        {
            start.ArgumentList.Add(argument);
        }
        _program = Process.Start(start)!;
        _program.ErrorDataReceived += (_, line) => Log += line.Data + "\n";
        _program.BeginErrorReadLine();
    }

    public string Log { get; private set; } = "";

    public bool HasEnded => _program.HasExited;

    /// <summary>Looks at the screen until something is there.</summary>
    public void WaitFor(string what, Func<SKBitmap, bool> isThere)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < Patience; Thread.Sleep(50))
        {
            using SKBitmap picture = _screen.Look();
            if (isThere(picture))
            {
                return;
            }
            Assert.False(_program.HasExited, $"The game ended before {what}.\n{Log}");
        }
        Assert.Fail($"No sign of {what}.\n{Log}");
    }

    /// <summary>Ends it as the system would, and gives its exit code.</summary>
    public int End()
    {
        Process.Start("sh", ["-c", $"kill -TERM {_program.Id}"]).WaitForExit();
        return WaitForEnd();
    }

    public int WaitForEnd()
    {
        Assert.True(_program.WaitForExit(Patience), $"The game does not end.\n{Log}");
        return _program.ExitCode;
    }

    public void Dispose()
    {
        if (!_program.HasExited)
        {
            _program.Kill();
            _program.WaitForExit();
        }
        _program.Dispose();
    }
}
