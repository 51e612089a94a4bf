namespace Quenmark.DataStorage.Storages;

public sealed class KeysCacheSymbolReplaced(char oldChar, char newChar) : KeysCacheBase
{
    protected override string? BuildKey(string keyRequest) => keyRequest.Replace(oldChar, newChar);
}
