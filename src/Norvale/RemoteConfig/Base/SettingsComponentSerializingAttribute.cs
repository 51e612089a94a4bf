/*
 * Ties a component class to its JSON name, from which the path of its schema follows.
 */
using System.Reflection;

namespace Norvale.RemoteConfig;

/// <summary>The name under which a component stands in JSON.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SettingsComponentSerializingAttribute(string componentName) : Attribute
{
    public const string SchemasFolder = "_Components";

    public string ComponentName => componentName;

    /// <summary>
    /// The name "Extra" gives "ValidationJsonSchemas/_Components/Extra".
    /// </summary>
    public string PathToJsonSchemaValidationFile => $"{RemoteConfigSetting.ValidationJsonSchemasRootName}/{SchemasFolder}/{componentName}";

    /// <summary>
    /// Null without the attribute; one on a base class does not count, as Inherited is false.
    /// </summary>
    public static SettingsComponentSerializingAttribute? Of(Type component) => component.GetCustomAttribute<SettingsComponentSerializingAttribute>();
}
