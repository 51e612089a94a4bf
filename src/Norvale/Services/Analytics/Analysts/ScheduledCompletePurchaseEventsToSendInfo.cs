namespace Norvale.Services.Analytics;

public sealed class ScheduledCompletePurchaseEventsToSendInfo
{
    /// <summary>The maker's own collector.</summary>
    public bool BiIapPurchaseCompletedEvent;

    /// <summary>The services that count revenue by themselves.</summary>
    public bool AnalyticsCustomTrackIAPEvent;

    /// <summary>The game's own figures, and the events made of them.</summary>
    public bool AnalyticsDefaultTrackIAPEvent;

    public bool IsNeedSendAnyEvent() => BiIapPurchaseCompletedEvent || AnalyticsCustomTrackIAPEvent || AnalyticsDefaultTrackIAPEvent;
}
