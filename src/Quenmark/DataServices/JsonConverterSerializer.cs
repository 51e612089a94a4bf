/*
 * Serializes with Json.NET. Without settings its defaults apply, and text that does not fit the
 * type throws to the caller.
 */
using Newtonsoft.Json;

namespace Quenmark.DataServices;

public sealed class JsonConverterSerializer(JsonSerializerSettings? serializerSettings = null) : IDataSerializer
{
    public string Serialize<T>(T value) => JsonConvert.SerializeObject(value, serializerSettings);

    public T? Deserialize<T>(string data) => JsonConvert.DeserializeObject<T>(data, serializerSettings);
}
