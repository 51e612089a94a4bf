using Kiln;
using Norvale.Services;
using QuenMark.Utils;
using QuenMark.Utils.Helpers;

namespace Norvale.RemoteConfig;

/// <summary>
/// For settings that pass every check and stop the game all the same. With what came from outside when that happened, no start
/// is tried again: those settings that ship with the game count until something is different. Nothing is deleted.
/// </summary>
public sealed class SettingsNet
{
    public const string LeftAsideKey = "_SettingsLeftAside";

    /// <summary>Only what ships with the game counts.</summary>
    public bool IsNeeded { get; private set; }

    /// <summary>Looks whether something different has arrived.</summary>
    public void Update()
    {
        string leftAside = DataServices.Local.GetString(LeftAsideKey);
        bool wasNeeded = IsNeeded;
        IsNeeded = leftAside.Length > 0 && leftAside == DescribeSettings();
        if (IsNeeded != wasNeeded)
        {
            Host.Current.Log.Write(
                IsNeeded
                    ? "The game could not go on with the settings that came from outside. Until others come or the game changes, those that ship with it count."
                    : "Other settings have come, or the game has changed: what comes from outside counts again.",
                LogKind.Warning);
        }
    }

    /// <summary>The game cannot go on. That a disk is full or locked is not the settings' fault.</summary>
    public void LeaveAside(Exception cause)
    {
        if (cause.GetBaseException() is UnauthorizedAccessException or (IOException and not (FileNotFoundException or DirectoryNotFoundException or PathTooLongException)))
        {
            return;
        }
        DataServices.Local.SetString(LeftAsideKey, DescribeSettings());
        DataServices.Local.Save(); // the player may end the program in any way now
        Update();
    }

    /// <summary>Empty when nothing came from outside. Another build of the game, or one whose files are mended, may get along with what came.</summary>
    private static string DescribeSettings()
    {
        string settings = string.Join(
            '\n', [DataServices.Local.GetString(RemoteConfigManager.FirebaseSavedValuesKey), .. RemoteConfigUtils.FindKeysWithFile().Select(static key => key + RemoteConfigUtils.GetFile(key))]);
        if (settings.Length == 0)
        {
            return "";
        }
        IEnumerable<string> files = new DirectoryInfo(Host.Current.Packaged.Folder).EnumerateFiles("*", SearchOption.AllDirectories)
            .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Order(StringComparer.Ordinal);
        return Md5Helper.GetMD5($"{ApplicationHelper.Version}\n{string.Join('\n', files)}\n{settings}");
    }
}
