namespace Norvale.RemoteConfig;

public sealed class NotificationInfo
{
    public string Id = "";

    /// <summary>The time of day where the player is.</summary>
    public TimeSpan Time;

    /// <summary>Variants by their number.</summary>
    public Dictionary<int, NotificationMessage> Messages = [];

    /// <summary>When it shows, counted in days from the last visit; that day is 1.</summary>
    public List<int> Days = [];
}
