using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Norvale.Services.Json;

/// <summary>
/// What a JSON value must look like: as much of JSON Schema as configuration needs. Any other keyword is an error, so that no
/// rule is overlooked.
/// </summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy), ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class JsonSchema
{
    public const string Dialect = "http://json-schema.org/draft-07/schema#";
    public const string DefinitionsPath = "#/definitions/";

    private JsonSchemaReaderSettings? _settings;

    [JsonProperty("$schema")] public string? Schema;
    [JsonProperty("$ref")] public string? Reference;
    public JsonSchemaType? Type;
    public string? Title;
    public string? Format;
    public List<string>? Enum;
    public long? Minimum, Maximum;
    public int? MinLength, MaxLength;
    public int? MinItems, MaxItems;
    public int? MinProperties, MaxProperties;
    public List<string>? Required;
    public Dictionary<string, JsonSchema>? Properties;

    /// <summary>The values of a map, or the members that <see cref="Properties"/> does not name.</summary>
    public JsonSchema? AdditionalProperties;

    public JsonSchema? Items;
    public Dictionary<string, JsonSchema>? Definitions;

    public static JsonSchema Parse(string text, JsonSchemaReaderSettings settings)
    {
        JsonSchema schema = JsonConvert.DeserializeObject<JsonSchema>(text, JsonSchemaReaderSettings.Reader)
            ?? throw new JsonSerializationException("The schema is empty.");
        schema._settings = settings;
        return schema;
    }

    public static JsonSchema ReadPackaged(string path) => Parse(
        Host.Current.Packaged.ReadText(path) ?? throw new FileNotFoundException($"No schema '{path}' is packaged."),
        JsonTools.GetJsonSpecReaderSettings());

    /// <summary>Says that a text could not even be checked.</summary>
    public static string Describe(Exception failure) => $"Can't validate config due to exception.\n  Exception:\n{failure.Message}";

    public string ToJson() => JsonConvert.SerializeObject(this, Formatting.Indented, JsonSchemaReaderSettings.Reader) + "\n";

    /// <summary>Everything that is wrong with the value; nothing when it is valid.</summary>
    public IReadOnlyList<ValidationError> Validate(JToken value) => new JsonSchemaValidation(this, _settings?.Validators ?? []).Run(value);

    /// <summary>The same for a text, as messages that say where each problem stands.</summary>
    public IEnumerable<string> FindProblems(string text, JsonLoadSettings? settings = null) =>
        Validate(JsonTools.ParseObject(text, settings)).Select(JsonlibJsonExtensions.GetExtendedMessage);
}
