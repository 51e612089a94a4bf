namespace Norvale.RemoteConfig;

/// <summary>Binds a settings class, or one property of it, to its key, and says where its packaged files lie.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Property)]
public sealed class RemoteConfigSetting(string keyRemoteConfig) : Attribute
{
    public const string SettingsRootName = "Settings";
    public const string ValidationJsonSchemasRootName = "ValidationJsonSchemas";

    public string KeyRemoteConfig => keyRemoteConfig;

    /// <summary>The folder below the roots.</summary>
    public string LocalePath { get; init; } = "";

    /// <summary>The name of the packaged files, where several keys share them.</summary>
    public string? PackagedName { get; init; }

    /// <summary>Whether each platform has files of its own.</summary>
    public bool DividedPlatform { get; init; }

    /// <summary>Whether saved and downloaded files are checked before they are used.</summary>
    public bool ValidationEnabled { get; set; } = true;

    public string Platform => "android";

    public string GetLocalePath(string rootName) => LocalePath.Length > 0 ? $"{rootName}/{LocalePath}/" : $"{rootName}/";

    public string GetFinalPath(string localePath) => $"{localePath}{(DividedPlatform ? Platform + "/" : "")}{PackagedName ?? KeyRemoteConfig}";

    public string PathLocaleFile() => GetFinalPath(GetLocalePath(SettingsRootName));

    public string PathToJsonSchemaValidationFile() => GetFinalPath(GetLocalePath(ValidationJsonSchemasRootName));
}
