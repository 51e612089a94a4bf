namespace Norvale.Services.Notifications;

/// <summary>What was scheduled. Its names are those of the stored JSON.</summary>
/// <param name="SendTime">Where the player is.</param>
public readonly record struct NotificationElement(DateTime SendTime, int MessageId);
