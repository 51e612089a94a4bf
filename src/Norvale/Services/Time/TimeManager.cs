using Kiln;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.Services.Time;

/// <summary>
/// The game's clock. Timers and events follow the device; the true time is there for whoever asks for it, as soon as a
/// server has told it.
/// </summary>
public sealed class TimeManager : BaseMonoSystem<TimeManager>, ITimeManager, Quenmark.Timer.Interfaces.ITimeProvider
{
    private const float RetryDelay = 5;

    private ITimeProvider? _provider;
    private DateTime _serverTime;
    private TimeSpan _utcOffset;
    private double _syncTime;

    /// <summary>Once, when the server has answered.</summary>
    public event Action? OnTimeSync;

    /// <summary>A web server whose answers carry a date. Null: the configured one. Without one the clock is never synchronised.</summary>
    public string? ServerUrl { get; init; }

    public bool IsSync { get; private set; }

    public DateTime Now => Time(local: true, utc: true);

    private static Clock Clock => Host.Current.Clock;

    public override async Task Setup()
    {
        await base.Setup();
        string server = ServerUrl ?? ClockSettings.Load().TimeServer;
        _provider = new HttpTimeProvider(this);
        _provider.Init(server, requestOnStart: true);
        _utcOffset = Clock.Calendar.LocalTimeZone.GetUtcOffset(Clock.UtcNow);
        if (WebClient.IsWebAddress(server))
        {
            this.Run(UpdateTime());
        }
    }

    public void Sync() => _provider?.SyncTime(OnSyncComplete);

    public DateTime Time(bool local, bool utc)
    {
        if (local || !IsSync || DataServices.Local.GetBool(LocalPrefsKeys.DebugUseLocalTime, false))
        {
            return utc ? Clock.UtcNow : Clock.LocalNow;
        }
        DateTime now = _serverTime.AddSeconds(Clock.RealTime - _syncTime);
        return utc ? now : DateTime.SpecifyKind(now + _utcOffset, DateTimeKind.Local);
    }

    private IEnumerable<Task?> UpdateTime()
    {
        yield return Wait.Seconds(RetryDelay);
        while (!IsSync)
        {
            Sync();
            yield return Wait.Seconds(RetryDelay);
        }
    }

    private void OnSyncComplete(DateTime time)
    {
        if (IsSync)
        {
            return;
        }
        (_serverTime, _syncTime, IsSync) = (time, Clock.RealTime, true);
        OnTimeSync?.Invoke();
    }
}

/// <param name="TimeServer">The address for <see cref="TimeManager.ServerUrl"/>.</param>
public sealed record ClockSettings(string TimeServer)
{
    public static ClockSettings Load() => Host.Current.Packaged.LoadJson<ClockSettings>("GameData/ClockSettings");
}
