using System.Globalization;

namespace Quenmark.DataStorage.Storages;

/// <param name="keyStorage">A template in which {0} is the requested key.</param>
public sealed class KeysCacheTemplate(string? keyStorage) : KeysCacheBase
{
    protected override string? BuildKey(string keyRequest) =>
        string.IsNullOrEmpty(keyStorage) ? keyRequest : string.Format(CultureInfo.InvariantCulture, keyStorage, keyRequest);
}
