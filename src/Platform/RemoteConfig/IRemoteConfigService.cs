namespace Platform.RemoteConfig;

/// <summary>A cloud service that holds one text for each key.</summary>
public interface IRemoteConfigService
{
    FetchStatus LastFetchStatus { get; }

    FetchFailureReason LastFetchFailureReason { get; }

    /// <summary>What <see cref="GetValue"/> answers where the server has nothing.</summary>
    Task SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <summary>Brings the server's values. They count after <see cref="Activate"/>.</summary>
    /// <param name="cacheExpiration">Younger values are not fetched again.</param>
    Task Fetch(TimeSpan cacheExpiration);

    /// <summary>Whether anything is new.</summary>
    Task<bool> Activate();

    string GetValue(string key);

    /// <summary>Those for which the server has a value.</summary>
    IEnumerable<string> Keys { get; }
}
