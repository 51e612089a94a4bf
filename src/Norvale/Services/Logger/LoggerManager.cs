/*
 * Gates the developers' log and writes it through the host. `CreateLog` gives out a builder only
 * while the log is on, the caller fills it, and `ShowToLog` posts `Write`, which fetches the
 * message in parts and logs them. The switch `_isActivityLog` is volatile, so a change made on one
 * thread is seen by the others; after `Setup` it follows the updates of `GameSettings`.
 */
using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Services.Logger;

/// <summary>The developers' log. While it is off, nobody even builds the texts. Any thread may write.</summary>
public sealed partial class LoggerManager : BaseSystem<LoggerManager>
{
    private static readonly string Rule = new('=', 49);

    /// <summary>
    /// Taken once when the manager is made, so `ShowToLog` posts to this host from whatever thread
    /// it is called.
    /// </summary>
    private readonly Host _host = Host.Current;
    private volatile bool _isActivityLog;

    /// <summary>Whether the configuration wants it.</summary>
    public static bool IsLoggerActive =>
        !GameSettings.IsNull && (GameSettings.Instance.LoggerSettings.Enabled || GameSettings.Instance.SystemSettings.IsCheatPanelEnabled);

    public static void Log(string message) => SimpleLog.Log(message);

    public override Task Setup()
    {
        GameSettings.OnUpdate += () => SetActivityLog(IsLoggerActive);
        return base.Setup();
    }

    /// <summary>
    /// A value set by hand lasts until the next settings update, which replaces it.
    /// </summary>
    public void SetActivityLog(bool isActive) => _isActivityLog = isActive;

    /// <summary>Null while the log is off.</summary>
    public LoggerStringBuilder? CreateLog(LoggerPlacements.PlacementType placementType) =>
        _isActivityLog && LoggerPlacements.SettingsPlacementsMap.TryGetValue(placementType, out LoggerPlacementSettings? settings)
            ? new LoggerStringBuilder(this, settings)
            : null;

    public void ShowToLog(LoggerStringBuilder builder, string logTag)
    {
        // Asked again because the log may have been switched off since the builder was made. The
        // text is taken only when the posted action runs, so nothing may be appended after this
        // call.
        if (_isActivityLog)
        {
            _host.Post(() => Write(builder, logTag));
        }
    }

    private static void Write(LoggerStringBuilder builder, string logTag)
    {
        // An area's own switch is asked only here, so having got a builder does not mean that its
        // message will be written.
        if (!builder.LoggerPlacementSettings.IsActivity)
        {
            return;
        }
        string[] parts = builder.GetPartsLog();
        if (parts.Length == 1)
        {
            Log($"[{logTag}]:{parts[0]}");
        }
        // An empty message has no parts and leaves no trace, and a single part was written above.
        // Longer ones get a frame and part numbers, so that they can be put together again.
        if (parts.Length <= 1)
        {
            return;
        }
        Log(Rule + ">");
        for (int i = 0; i < parts.Length; i++)
        {
            Log($"[{logTag}] Part {i + 1}/{parts.Length}: {parts[i]}");
        }
        Log("<" + Rule);
    }
}
