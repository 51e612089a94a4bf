namespace Platform.Notifications;

/// <summary>What the player can switch off at once.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description);
