using System.Buffers.Binary;
using System.Diagnostics;
using SkiaSharp;

namespace Norvale.Desktop.Tests;

/// <summary>A screen that only this test sees, with a mouse and a keyboard.</summary>
internal sealed class VirtualScreen : IDisposable
{
    public const int Width = 720, Height = 1280;

    private readonly DirectoryInfo _memory = Directory.CreateTempSubdirectory("screen-");
    private readonly Process _server;

    public VirtualScreen()
    {
        _server = Process.Start(new ProcessStartInfo("Xvfb")
        {
            ArgumentList = { "-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-fbdir", _memory.FullName, "-nolisten", "tcp" },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Name = ":" + _server.StandardOutput.ReadLine();
    }

    /// <summary>For the variable <c>DISPLAY</c>.</summary>
    public string Name { get; }

    /// <summary>Moves the mouse, presses keys and so on, in the words of xdotool.</summary>
    public void Do(string actions)
    {
        ProcessStartInfo start = new("xdotool", actions) { Environment = { ["DISPLAY"] = Name } };
        using Process player = Process.Start(start)!;
        player.WaitForExit();
        Assert.Equal(0, player.ExitCode);
    }

    /// <summary>What is on the screen now. The server keeps it in a file: a header of big-endian numbers, colours, pixels.</summary>
    public SKBitmap Look()
    {
        using FileStream file = new(Path.Combine(_memory.FullName, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] content = new byte[file.Length];
        file.ReadExactly(content);
        int headerSize = Number(0), bytesPerLine = Number(12), colors = Number(19);
        SKBitmap picture = new(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        for (int y = 0; y < Height; y++)
        {
            content.AsSpan(headerSize + colors * 12 + y * bytesPerLine, Width * 4).CopyTo(picture.GetPixelSpan()[(y * picture.RowBytes)..]);
        }
        return picture;

        int Number(int index) => (int)BinaryPrimitives.ReadUInt32BigEndian(content.AsSpan(index * 4));
    }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
        _memory.Delete(recursive: true);
    }
}
