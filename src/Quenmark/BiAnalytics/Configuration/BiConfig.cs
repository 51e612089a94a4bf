namespace Quenmark.BiAnalytics.Configuration;

/// <summary>Sizes are in bytes, times in seconds.</summary>
public sealed class BiConfig
{
    /// <summary>The collector's address. While it is empty, the latest events wait on disk.</summary>
    public string? RequestUrl;

    /// <summary>A longer absence begins a new session.</summary>
    public int SessionTimeout;

    /// <summary>The address of a service that tells the player's country. Optional.</summary>
    public string? LocationRequestUrl;

    public int LocationRequestTimeout;

    /// <summary>The events that are sent.</summary>
    public List<string>? EventList;

    /// <summary>Events that are sent under another name.</summary>
    public Dictionary<string, string>? EventMap;

    /// <summary>When the events on disk take more, the oldest go.</summary>
    public int EventsStorageTotalSize;

    /// <summary>A file that is longer gets no further event.</summary>
    public int EventsBucketSize;

    /// <summary>The limit for events held in memory, ready to be sent. Make it larger than a batch.</summary>
    public int EventsCacheSize;

    /// <summary>The limit for what is sent at once.</summary>
    public int BatchSize;

    /// <summary>How long a batch that is not full waits for more.</summary>
    public int EventsSendingCountdown;

    /// <summary>The least time from one batch to the next.</summary>
    public int EventsSendingCooldown;

    public int EventsSendingTimeout;

    public static BiConfig GetDefault() => new()
    {
        RequestUrl = "",
        SessionTimeout = 600,
        LocationRequestUrl = "",
        LocationRequestTimeout = 10,
        EventList =
        [
            BiEvents.AdAvailableEvent,
            BiEvents.AdLoadedEvent,
            BiEvents.AdStartedEvent,
            BiEvents.AdFinishedEvent,
            Sessions.BiInternalEvents.FirstLaunchEvent,
            Sessions.BiInternalEvents.NewSessionEvent,
            Sessions.BiInternalEvents.EndSessionEvent,
            BiEvents.CurrencyIncomeEvent,
            BiEvents.CurrencyOutcomeEvent,
            BiEvents.ShopOpenEvent,
            BiEvents.IapStartedEvent,
            BiEvents.IapPurchaseFailedEvent,
            BiEvents.IapPurchaseCompletedEvent,
        ],
        EventMap = [],
        EventsStorageTotalSize = 10 << 20,
        EventsBucketSize = 50 << 10,
        EventsCacheSize = 100 << 10,
        BatchSize = 50 << 10,
        EventsSendingCountdown = 2,
        EventsSendingCooldown = 2,
        EventsSendingTimeout = 10,
    };
}
