/*
 * Setup reads the packaged text, parses it and puts the result in place of the empty starting
 * data, which Get hands out until then.
 */
using Kiln;
using Newtonsoft.Json;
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
        // A missing file ends the setup here, before anything is parsed or replaced.
        string data = Host.Current.Packaged.ReadText(ResourceGameDataPath)
            ?? throw new FileNotFoundException($"{ResourceGameDataPath} is not packaged.");
        _data = JsonConvert.DeserializeObject<GameResourceData>(data)!;
        return base.Setup();
    }
}
