using System.Numerics;
using Kiln;
using Kiln.Desktop;
using Norvale.Desktop;
using Norvale.Looks;
using Norvale.Scenes;
using Norvale.Services;
using Platform.Notifications;

if (CommandLine.Read(args, out int? reminder) is not { } options)
{
    Console.WriteLine(CommandLine.Help);
    return args is ["--help"] ? 0 : 2;
}
Memory.GiveBackPictures();
Art.WarmUp();
Log log = new();
try
{
    // The database and the window library take equally long to begin.
    Task<PlayerFolder> opening = Task.Run(() => PlayerFolder.Open(PlayerFolder.Find("Norvale"), log));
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
    OutsideServices.Current.Notifications = new LocalNotificationCenter { OpenedBy = reminder };
    using GameWindow window = new(host, options with { Icon = Assets.Icon("parachute") });
    Game.Start(host);
    window.Run();
    return 0;
}
catch (Exception problem) when (problem is FolderInUseException or DesktopException)
{
    log.Write(problem.Message, LogKind.Error);
    GameWindow.ShowMessage("Norvale", problem.Message);
    return 1;
}
catch (Exception failure)
{
    log.Write(failure);
    GameWindow.ShowMessage("Norvale", $"The game cannot go on.\n\n{failure.Message}");
    return 1;
}
