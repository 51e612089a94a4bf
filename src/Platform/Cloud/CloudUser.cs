namespace Platform.Cloud;

/// <param name="IsAnonymous">Whether nothing links it to a person, so that no other device can find it.</param>
public sealed record CloudUser(string Id, bool IsAnonymous);
