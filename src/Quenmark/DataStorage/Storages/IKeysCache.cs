namespace Quenmark.DataStorage.Storages;

public interface IKeysCache
{
    /// <summary>The storage's key for a requested one.</summary>
    string? GetKey(string key);
}
