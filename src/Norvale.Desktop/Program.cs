/*
 * Starts the desktop game and turns its outcome into an exit code: 0 after a normal end or a lone
 * --help, 2 for arguments not understood, 1 after a failure.
 */
using Kiln;
using Kiln.Desktop;
using Norvale.Desktop;
using Norvale.Services;
using Platform.Notifications;

if (CommandLine.Read(args, out int? reminder) is not { } options)
{
    Console.WriteLine(CommandLine.Help);
    return args is ["--help"] ? 0 : 2;
}
Log log = new();
try
{
    // The callback runs before the game starts, so the reminder's id is already in place by then.
    DesktopGame.Run(
        PlayerFolder.Find("Norvale"), log, options, _ => OutsideServices.Current.Notifications = new LocalNotificationCenter { OpenedBy = reminder });
    return 0;
}
catch (Exception problem) when (problem is FolderInUseException or DesktopException)
{
    // Expected troubles show their bare message; this filtered catch must stand before the general
    // one.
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
