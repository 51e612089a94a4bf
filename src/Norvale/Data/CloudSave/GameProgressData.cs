/*
 * Groups the level and dictionary views over one shared data service.
 */
using Quenmark.DataServices;

namespace Norvale.Data;

public sealed class GameProgressData(IDataService dataService) : BaseDataStorage(dataService)
{
    public GameLevelData GameLevel { get; } = new(dataService);

    public WordDictionaryData WordDictionary { get; } = new(dataService);
}
