namespace Quenmark.DataStorage.Storages;

public interface IHandlerClearDataCacheRemote
{
    /// <summary>The next reading asks for fresh data.</summary>
    void ClearCacheOfData();
}
