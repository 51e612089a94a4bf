namespace Quenmark.DataStorage.Storages;

/// <param name="keyStorage">What every key begins with.</param>
public sealed class KeysCacheConcatenated(string? keyStorage) : KeysCacheBase
{
    protected override string? BuildKey(string keyRequest) => keyStorage + keyRequest;
}
