using Kiln;

namespace Norvale.Services.Time;

/// <summary>Takes the device's clock for the true time.</summary>
public sealed class MockTimeProvider : ITimeProvider
{
    public DateTime LastSyncTime => Host.Current.Clock.UtcNow;

    public void Init(string serverUrl, bool requestOnStart)
    {
    }

    public void SyncTime(Action<DateTime>? onSyncComplete = null, Action? onSyncError = null) => onSyncComplete?.Invoke(LastSyncTime);
}
