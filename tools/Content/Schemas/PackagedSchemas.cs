/*
 * Pairs types with the paths of their schemas, from three sources: attributed settings classes,
 * level pack files and the map of components. Make joins them and generates the text of each
 * schema only when the caller reaches it, so a type that fails stops the run after the earlier
 * schemas were handed out.
 */
using System.Reflection;
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;
using Norvale.Services.Json;

namespace Norvale.Content.Schemas;

public static class PackagedSchemas
{
    /// <summary>The texts of all schemas, by their path among the assets.</summary>
    public static IEnumerable<(string Path, string Text)> Make()
    {
        JsonSchemaGenerator generator = JsonTools.GetJsonSchemaGenerator();
        return SettingsClasses().Concat(LevelPacks()).Concat(Components())
            .Select(target => (target.Path, generator.Generate(target.Type).ToJson()));
    }

    private static IEnumerable<(string Path, Type Type)> SettingsClasses() =>
        from type in typeof(GameSettings).Assembly.GetTypes()
        let setting = type.GetCustomAttribute<RemoteConfigSetting>()
        where setting is { ValidationEnabled: true }
        select (setting.PathToJsonSchemaValidationFile(), type);

    /// <summary>
    /// Files on disk decide the paths here: two packs give two paths, both with the schema of the
    /// same class.
    /// </summary>
    private static IEnumerable<(string Path, Type Type)> LevelPacks() =>
        from file in Directory.EnumerateFiles(Path.Combine(AssetsFolder.Path, RemoteConfigSetting.SettingsRootName, LocaleLevelsSettings.LocalePath))
        let setting = new RemoteConfigSetting(Path.GetFileNameWithoutExtension(file)) { LocalePath = LocaleLevelsSettings.LocalePath }
        select (setting.PathToJsonSchemaValidationFile(), typeof(LocaleLevelsSettings));

    /// <summary>
    /// Each type in the map has to carry the attribute, as the path is read from it unchecked.
    /// </summary>
    private static IEnumerable<(string Path, Type Type)> Components() =>
        from type in SettingsComponentTypesStaticMap.NameTypeMap.Values
        select (SettingsComponentSerializingAttribute.Of(type)!.PathToJsonSchemaValidationFile, type);
}
