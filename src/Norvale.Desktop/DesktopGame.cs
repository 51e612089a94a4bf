using System.Numerics;
using Kiln;
using Kiln.Desktop;
using Norvale.Looks;
using Norvale.Scenes;

namespace Norvale.Desktop;

public static class DesktopGame
{
    /// <summary>The whole life of the program, from its first line on.</summary>
    /// <param name="path">The folder of the player's progress.</param>
    /// <param name="prepare">Sets what the game should find before its first scene opens.</param>
    public static void Run(string path, Log log, WindowOptions options, Action<Host> prepare)
    {
        Memory.GiveBackPictures();
        Art.WarmUp();
        // The database and the window library take equally long to begin.
        Task<PlayerFolder> opening = Task.Run(() => PlayerFolder.Open(path, log));
        Device device = GameWindow.CreateDevice("Norvale", "com.quenmark.norvale");
        using PlayerFolder folder = opening.GetAwaiter().GetResult();
        device.HasLocalServices = true;
        using Host host = new(new Vector2(Host.CanvasWidth, Host.CanvasHeight))
        {
            Log = log,
            Device = device,
            Preferences = folder.Preferences,
            PersistentFolder = folder.Path,
        };
        using GameWindow window = new(host, options with { Icon = Assets.Icon("parachute") });
        prepare(host);
        Game.Start(host);
        window.Run();
    }
}
