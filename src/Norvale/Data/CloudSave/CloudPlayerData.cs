/*
 * Groups the views of miles, coins, hints, ad removal and flags over one data service, so a change
 * through one group is seen by others on the same service.
 */
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>What a copy in the cloud would carry.</summary>
public sealed class CloudPlayerData(IDataService dataService) : BaseDataStorage(dataService)
{
    public MilesData Miles { get; } = new(dataService);

    public HintsData Hints { get; } = new(dataService);

    public CoinsData Coins { get; } = new(dataService);

    public NoAdsData NoAds { get; } = new(dataService);

    public FlagsData Flags { get; } = new(dataService);
}
