/*
 * Setup replaces the empty starting data with the packaged item settings, and Get hands out
 * whatever is held. Code that needs the real looks must run after Setup.
 */
using Kiln;
using QuenMark.Utils;

namespace Norvale.Data;

/// <summary>Reads the packaged looks of items and rewards.</summary>
public sealed class GameSettingsService : BaseSystem<GameSettingsService>
{
    public const string ResourceGameDataPath = "GameData/PlayerItemSettings";

    private GameResourceData _data = new();

    public static GameResourceData Get => Instance._data;

    public override Task Setup()
    {
        _data = Host.Current.Packaged.LoadJson<GameResourceData>(ResourceGameDataPath);
        return base.Setup();
    }
}
