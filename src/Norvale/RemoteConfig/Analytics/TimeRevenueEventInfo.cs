namespace Norvale.RemoteConfig;

/// <summary>An event that reports the revenue of each period.</summary>
public sealed class TimeRevenueEventInfo
{
    /// <summary>Below 1 there is no such event.</summary>
    public int DelayHours;

    /// <summary>Without a name there is none either.</summary>
    public string EventName = "";
}
