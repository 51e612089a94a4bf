namespace Norvale.Services.Time;

/// <summary>A source of the true time.</summary>
public interface ITimeProvider
{
    void Init(string serverUrl, bool requestOnStart);

    /// <summary>Asks once. One of the two is called, with the time in UTC.</summary>
    void SyncTime(Action<DateTime>? onSyncComplete = null, Action? onSyncError = null);

    /// <summary>When the last answer came, by the device's clock in UTC.</summary>
    DateTime LastSyncTime { get; }
}
