namespace Platform.Notifications;

/// <param name="FireTime">Where the player is.</param>
public sealed record Notification(int Id, string ChannelId, string Title, string Text, string SmallIcon, DateTime FireTime);
