namespace Norvale.RemoteConfig;

/// <summary>An event for the moment when a player's ads have earned a given amount of dollars.</summary>
public sealed class RevenueEventsInfo
{
    public float Revenue;
    public string Event = "";
}
