namespace Norvale.Services.Notifications;

/// <param name="Result">Notifications may be shown.</param>
/// <param name="DecidedByUser">The player was asked just now.</param>
public readonly record struct RequestNotificationAnswer(bool Result, bool DecidedByUser);
