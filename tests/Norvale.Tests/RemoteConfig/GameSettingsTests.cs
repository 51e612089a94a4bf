/*
 * Checks that the settings classes, their keys and the packaged defaults agree, by comparing the
 * keys that reflection finds with the settings list and the defaults file.
 */
using System.Reflection;
using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Tests;

public sealed class GameSettingsTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>What has no default is never fetched, and what is no field of <see cref="GameSettings"/> is never set up.</summary>
    [Fact]
    public void EverySettingHasItsFieldItsKeyAndItsDefault()
    {
        GameSettings settings = _game.Settings;
        Assert.Equal(
            [settings.SystemSettings, settings.SocialSettings, settings.SingleParamsAdvertisingSettings, settings.LevelMechanicsSettings],
            settings.FirebaseSingleParamsList);
        // These keys come from the map and not from an attribute, so they join only the comparison
        // with the defaults.
        string[] levels = [.. settings.FirebaseConfigsMap.Keys.Where(static key => key.StartsWith("levels_", StringComparison.Ordinal))];
        string[] keys = [.. settings.SettingsList.SelectMany(static one => KeysOf(one.GetType()))];
        // Sorting makes the order irrelevant, while a missing or doubled key still fails.
        Assert.Equal(typeof(GameSettings).Assembly.GetTypes().SelectMany(KeysOf).Order(), keys.Order());
        Assert.Equal(
            Host.Current.Packaged.LoadJson<RemoteConfigSettings>(RemoteConfigManager.SettingsPath).Defaults.Keys.Order(),
            keys.Concat(levels).Order());
    }

    /// <summary>
    /// The attribute may sit on the class or on a property, so the type itself goes before its
    /// properties. OfType drops the nulls of members without it.
    /// </summary>
    private static IEnumerable<string> KeysOf(Type type) => type.GetProperties().Prepend<MemberInfo>(type)
        .Select(static member => member.GetCustomAttribute<RemoteConfigSetting>()?.KeyRemoteConfig).OfType<string>();
}
