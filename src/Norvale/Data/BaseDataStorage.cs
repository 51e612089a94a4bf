using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>A view of stored data. It keeps nothing itself, so all readers see a change at once.</summary>
public abstract class BaseDataStorage(IDataService dataService)
{
    protected readonly IDataService dataService = dataService;
}
