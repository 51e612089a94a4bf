using Norvale.RemoteConfig;

namespace Norvale.Tests;

public sealed class GameSettingsTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EverySettingsObjectIsFoundByItsKey()
    {
        GameSettings settings = _game.Settings;
        Assert.Equal(43, settings.SettingsList.Distinct().Count());
        Assert.Equal(
            [settings.SystemSettings, settings.SocialSettings, settings.SingleParamsAdvertisingSettings, settings.LevelMechanicsSettings],
            settings.FirebaseSingleParamsList);
        Assert.Equal(38, settings.FirebaseConfigsMap.Keys.Count(static key => key.StartsWith("nv_", StringComparison.Ordinal)));
        Assert.Same(settings.LevelsSettings.Locales["en"], settings.FirebaseConfigsMap["levels_en"]);
    }
}
