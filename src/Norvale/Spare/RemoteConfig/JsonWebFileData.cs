/*
 * Ties a content class to a key, from which the path of its packaged schema is built; Of throws
 * for a class without the attribute.
 */
using System.Reflection;

namespace Norvale.RemoteConfig;

/// <summary>Names the content of a <see cref="JsonWebFile{T}"/>, and so its schema.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class JsonWebFileData(string webFileKey) : Attribute
{
    public const string ValidationAdditionalJsonSchemasFolderName = "_AdditionalJsonWebFileClasess";

    public string WebFileKey => webFileKey;

    public static JsonWebFileData Of<T>() => typeof(T).GetCustomAttribute<JsonWebFileData>() ?? throw new InvalidOperationException(
        $"[WebFile] Class {typeof(T).Name} must have [{nameof(JsonWebFileData)}] attribute for correct work of JsonWebFile.");

    /// <summary>
    /// No file extension is added: the key "offers" gives a path that ends in
    /// "_AdditionalJsonWebFileClasess/offers".
    /// </summary>
    public string PathToJsonSchemaValidationFile() =>
        $"{RemoteConfigSetting.ValidationJsonSchemasRootName}/{ValidationAdditionalJsonSchemasFolderName}/{webFileKey}";
}
