using System.Text.Json.Serialization;

namespace Platform.Notifications;

/// <summary>Written by the compiler: finding out at run time how to write reminders would hold up the start of the game.</summary>
[JsonSerializable(typeof(Notification[]))]
internal sealed partial class NotificationJson : JsonSerializerContext;
