namespace Quenmark.UserSegmentation.Data.Storage;

/// <summary>Writes what the game's own data service writes, so both can read it.</summary>
public sealed class PrefsDataService : DataServices.PrefsDataService, IDataService;
