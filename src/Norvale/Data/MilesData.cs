/*
 * Keeps the count of miles directly in the data service, with no copy in a field.
 */
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The miles travelled: some for each word found.</summary>
public sealed class MilesData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string CountKey = "_MilesCountPropertyName";

    public int MilesCount
    {
        get => dataService.GetInt(CountKey);
        set => dataService.SetInt(CountKey, value);
    }

    /// <summary>
    /// Replaces the count with the given value; nothing is added or compared.
    /// </summary>
    public void SetMilesCountFromCloud(int value) => MilesCount = value;
}
