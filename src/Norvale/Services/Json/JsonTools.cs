using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Norvale.Services.Json;

/// <summary>How the game reads and writes JSON.</summary>
public static class JsonTools
{
    private static readonly JsonSerializerSettings DefaultSerializerSettings = new()
    {
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        Converters = { new SettingsComponentJsonConverter() },
    };

    private static readonly JsonSerializerSettings SerializerSetting = new()
    {
        Converters = { new TimeSpanJsonConverter(), new SettingsComponentJsonConverter() },
        ContractResolver = new WritablePropertiesOnlyJsonContractResolver(),
        DateParseHandling = DateParseHandling.None,
        NullValueHandling = NullValueHandling.Ignore, // what is null keeps its default, so no list is ever missing
    };

    private static readonly JsonLoadSettings LoadSettings = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    private static readonly JsonSchemaReaderSettings SpecReaderSettings = new(
        [new TimeSpanJsonSchemaValidator(), new SettingsComponentJsonSchemaValidator(), new LocaleContainerJsonSchemaValidator()]);

    /// <summary>For what the game stores.</summary>
    public static JsonSerializerSettings GetDefaultSerializerSettings() => DefaultSerializerSettings;

    /// <summary>For reading configuration: durations like "30m", and components by name.</summary>
    public static JsonSerializerSettings GetJsonSerializerSetting() => SerializerSetting;

    /// <summary>For a configuration text that is to be checked: a name that stands twice in one object is an error.</summary>
    public static JsonLoadSettings GetJsonLoadSettings() => LoadSettings;

    public static JsonSchemaReaderSettings GetJsonSpecReaderSettings() => SpecReaderSettings;

    /// <summary>Makes the packaged schemas from the settings classes. The game itself only reads them.</summary>
    public static JsonSchemaGenerator GetJsonSchemaGenerator() =>
        new(SerializerSetting.ContractResolver!, [new TimeSpanJsonSpecGenerationProvider(), new LocaleContainerJsonSpecGenerationProvider()]);

    public static T JsonDeepCopy<T>(T value) =>
        JsonConvert.DeserializeObject<T>(JsonConvert.SerializeObject(value, DefaultSerializerSettings), DefaultSerializerSettings)!;

    /// <summary>One JSON object and nothing after it. Texts that look like a date stay texts.</summary>
    public static JObject ParseObject(string text, JsonLoadSettings? settings = null)
    {
        using JsonTextReader reader = new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        JObject value = JObject.Load(reader, settings);
        while (reader.Read())
        {
            if (reader.TokenType != JsonToken.Comment)
            {
                throw new JsonReaderException($"There is more text after the object. Line {reader.LineNumber}, position {reader.LinePosition}.");
            }
        }
        return value;
    }
}
