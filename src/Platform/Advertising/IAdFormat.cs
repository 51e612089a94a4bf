namespace Platform.Advertising;

/// <summary>What the mediation service tells about the ads of one kind.</summary>
public interface IAdFormat
{
    event Action<AdInfo>? Loaded;

    event Action<AdError>? LoadFailed;

    event Action<AdInfo>? Clicked;

    /// <summary>An advertiser has paid for it.</summary>
    event Action<AdInfo>? RevenuePaid;

    /// <summary>Goes with the next request for an ad: a network may have made its bid elsewhere.</summary>
    void SetLocalExtraParameter(string adUnitId, string key, object? value);
}
