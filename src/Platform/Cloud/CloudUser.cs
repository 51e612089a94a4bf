namespace Platform.Cloud;

/// <param name="IsAnonymous">Nothing links it to a person: another device cannot find it.</param>
public sealed record CloudUser(string Id, bool IsAnonymous);
