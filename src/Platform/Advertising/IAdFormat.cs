namespace Platform.Advertising;

/// <summary>What the mediation service reports about one kind of ad.</summary>
public interface IAdFormat
{
    event Action<AdInfo>? Loaded;

    event Action<AdError>? LoadFailed;

    event Action<AdInfo>? Clicked;

    /// <summary>An advertiser has paid for it.</summary>
    event Action<AdInfo>? RevenuePaid;

    /// <summary>Sent with the next ad request: a network may already have made its bid elsewhere.</summary>
    void SetLocalExtraParameter(string adUnitId, string key, object? value);
}
