namespace Quenmark.DataStorage.States;

/// <summary>States of one type by key.</summary>
public interface IStorageStates<T>
{
    /// <summary>Null where they cannot be told.</summary>
    IEnumerable<string>? KeysOfStates { get; }

    void SetState(string key, T value);

    T GetState(string key, T defaultValue);

    void DeleteState(string key);

    bool Has(string key);
}
