using Kiln;
using Norvale.Data;

namespace Norvale.Services.Analytics;

/// <summary>What many events say about the player. The names are those of the parameters.</summary>
public static class AnalyticsDataProvider
{
    private static readonly HostLocal<bool> LevelIdIsUpdated = new();

    /// <summary>A level was completed, and the next one is not open yet.</summary>
    public static bool TotalUnlockedLevelIdIsUpdated
    {
        get => LevelIdIsUpdated.Value;
        set => LevelIdIsUpdated.Value = value;
    }

    public static int user_level => Levels.TotalUnlockedLevelId;

    public static string language => Settings.OriginalLocaleName;

    public static int session_number => Settings.SessionNumber;

    public static int time_in_seconds_from_session_begin => (int)Host.Current.Clock.RealTime;

    private static GameLevelData Levels => PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel;

    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;
}
