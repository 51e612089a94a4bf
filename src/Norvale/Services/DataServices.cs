/*
 * Holds the game's shared data service, which is built on preferences and uses the default JSON
 * settings for what it serializes.
 */
using Kiln;
using Norvale.Services.Json;
using Quenmark.DataServices;

namespace Norvale.Services;

/// <summary>Where the game keeps what it remembers.</summary>
public static class DataServices
{
    private static readonly HostLocal<IDataService> One = new(static () => new PrefsDataService(JsonTools.GetDefaultSerializerSettings()));

    public static IDataService Local => One.Value;
}
