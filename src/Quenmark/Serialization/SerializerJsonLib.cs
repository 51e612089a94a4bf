/*
 * Wraps Json.NET, using the same settings for writing and reading; null settings leave the
 * library's defaults in force.
 */
using Newtonsoft.Json;

namespace Quenmark.Serialization;

public sealed class SerializerJsonLib(JsonSerializerSettings? jsonSerializerSettings = null) : ISerializer
{
    public string Serialize<T>(T value) => JsonConvert.SerializeObject(value, jsonSerializerSettings);

    public T Deserialize<T>(string value, T defaultValue) =>
        JsonConvert.DeserializeObject<T>(value, jsonSerializerSettings) ?? defaultValue;
}
