namespace Quenmark.DataStorage.Storages;

/// <summary>Builds every key once.</summary>
public class KeysCacheBase : IKeysCache
{
    private readonly Dictionary<string, string?> _keysCache = [];

    public string? GetKey(string key) =>
        _keysCache.TryGetValue(key, out string? built) ? built : _keysCache[key] = BuildKey(key);

    protected virtual string? BuildKey(string keyRequest) => keyRequest;
}
