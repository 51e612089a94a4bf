namespace Quenmark.DataStorage.Storages;

/// <param name="keyStorage">The second argument of the function.</param>
/// <param name="buildKey">Gets the requested key first.</param>
public sealed class KeysCacheBuilder(string? keyStorage, Func<string, string?, string?>? buildKey) : KeysCacheBase
{
    protected override string? BuildKey(string keyRequest) => buildKey?.Invoke(keyRequest, keyStorage);
}
