/*
 * Groups the settings, game progress and consent stores, created once each over the one data
 * service passed in.
 */
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>What stays on this computer.</summary>
public sealed class LocalPlayerData(IDataService dataService) : BaseDataStorage(dataService)
{
    public SettingsData Settings { get; } = new(dataService);

    public GameProgressData GameProgress { get; } = new(dataService);

    public ConsentData ConsentData { get; } = new(dataService);
}
