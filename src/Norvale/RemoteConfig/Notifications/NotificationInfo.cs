namespace Norvale.RemoteConfig;

public sealed class NotificationInfo
{
    public string Id = "";

    /// <summary>The time of day where the player is. Zero when an event of the game names the time.</summary>
    public TimeSpan Time;

    /// <summary>Variants by their number.</summary>
    public Dictionary<int, NotificationMessage> Messages = [];

    /// <summary>When it shows, counted in days from the last visit; that day is 1. None when an event names the time.</summary>
    public List<int> Days = [];
}
