namespace Norvale.RemoteConfig;

/// <summary>How one attempt went.</summary>
/// <param name="FailMessageData">For analytics: a text or a map.</param>
public sealed record RemoteConfigTaskFetchResult(bool IsSuccess, object? FailMessageData = null);
