/*
 * Picks a concrete settings class by the last part of the JSON path and fills it from the object
 * found there. `ReadJson` wraps `Read` only to log failures; `Read` checks the token, looks the
 * name up in the type map and deserializes with the configuration settings. Those settings contain
 * this converter again, so components nested inside a component are resolved in the same way.
 */
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Services.Json;

/// <summary>
/// Reads a value that is declared as some kind of <see cref="ISettingsComponent"/>: the name under which it stands decides
/// its class.
/// </summary>
public sealed class SettingsComponentJsonConverter : JsonConverter
{
    public override bool CanWrite => false;

    /// <summary>The last part of a JSON path.</summary>
    public static string NameAt(string path) => path[(path.LastIndexOf('.') + 1)..];

    /// <summary>
    /// Only interfaces match. If the class found in `Read` matched as well, `ToObject` would come
    /// back to this converter instead of filling the class.
    /// </summary>
    public override bool CanConvert(Type objectType) => objectType.IsInterface && typeof(ISettingsComponent).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        try
        {
            return Read(reader, objectType);
        }
        catch (Exception failure)
        {
            // Logged and thrown on unchanged, so the caller still decides what a failed read
            // means.
            Host.Current.Log.Write(failure);
            throw;
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();

    private static object? Read(JsonReader reader, Type type)
    {
        if (reader.TokenType != JsonToken.StartObject)
        {
            throw JsonErrors.WrongToken(reader, type, nameof(ISettingsComponent), JsonToken.StartObject);
        }
        // At `Shop.Offer` the name is `Offer`; a path without a dot is the name as a whole.
        string name = NameAt(reader.Path);
        if (!SettingsComponentTypesStaticMap.NameTypeMap.TryGetValue(name, out Type? component))
        {
            throw new JsonSerializationException(
                $"Error converting settings component '{reader.Path}'. Component '{name}' not exist in project ({ApplicationHelper.Version})");
        }
        // Uses the configuration settings and not the serializer passed in, so a component is read
        // by the same rules even when the outer read, such as `JsonDeepCopy`, runs with the
        // default ones.
        return JObject.Load(reader).ToObject(component, JsonSerializer.Create(JsonTools.GetJsonSerializerSetting()));
    }
}
