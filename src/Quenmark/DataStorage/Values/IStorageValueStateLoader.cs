namespace Quenmark.DataStorage.Values;

public interface IStorageValueStateLoader
{
    void LoadState();
}
