namespace Norvale.RemoteConfig;

/// <summary>An event for the moment when a player's ads have brought so many dollars.</summary>
public sealed class RevenueEventsInfo
{
    public float Revenue;
    public string Event = "";
}
