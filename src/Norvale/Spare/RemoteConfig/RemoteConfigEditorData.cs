namespace Norvale.RemoteConfig;

/// <summary>Where the packaged files of a key lie. For tools.</summary>
public sealed record RemoteConfigEditorData(string ConfigKey, string LocalePathToConfigJsonSchema, string LocalePathToInBuildConfigFile)
{
    public RemoteConfigEditorData(RemoteConfigSetting setting)
        : this(setting.KeyRemoteConfig, setting.PathToJsonSchemaValidationFile(), setting.PathLocaleFile())
    {
    }
}
