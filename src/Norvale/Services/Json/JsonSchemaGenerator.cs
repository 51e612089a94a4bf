/*
 * Builds a JSON schema from a class by walking its serializer contracts, so that names and ignored
 * members match the JSON. Generate describes the fields of the root, and Describe picks a form for
 * each field's type, calling itself for map values and list items. DescribeOnce puts nested
 * records into a table of definitions and refers to them there. Restrict then adds the limits that
 * the field's attributes carry. One table is passed through the whole recursion and fills up on
 * the way.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json.Serialization;

namespace Norvale.Services.Json;

/// <summary>
/// Writes down the rules that the fields of a class carry: <see cref="RequiredAttribute"/>, <see cref="RangeAttribute"/>,
/// <see cref="MinLengthAttribute"/>, <see cref="MaxLengthAttribute"/> and <see cref="DeniedValuesAttribute"/>. What is not
/// required may be missing, but never null.
/// </summary>
public sealed class JsonSchemaGenerator(IContractResolver contracts, IReadOnlyList<IJsonSchemaProvider> providers)
{
    public JsonSchema Generate(Type type)
    {
        // Sorted by ordinal name, so that the order of the output does not depend on the order in
        // which records are met.
        SortedDictionary<string, JsonSchema> definitions = new(StringComparer.Ordinal);
        // The root is written in place and not as a definition. The cast fails for a type that
        // does not serialize as an object, such as a list.
        JsonSchema schema = DescribeFields((JsonObjectContract)contracts.ResolveContract(type), definitions);
        schema.Schema = JsonSchema.Dialect;
        schema.Title = type.Name;
        schema.Definitions = definitions.Count > 0 ? new Dictionary<string, JsonSchema>(definitions) : null;
        return schema;
    }

    private JsonSchema Describe(Type type, SortedDictionary<string, JsonSchema> definitions)
    {
        // A nullable value type is described as the type it wraps, so int? gives the same schema
        // as int.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Providers are asked before the general rules, and the first match wins. Provide must
        // return a new schema each time, because Restrict writes a field's limits into it.
        if (providers.FirstOrDefault(provider => provider.CanProvide(type)) is { } own)
        {
            return own.Provide();
        }
        if (type.IsEnum)
        {
            return new JsonSchema { Type = JsonSchemaType.String, Enum = [.. Enum.GetNames(type)] };
        }
        // The interface case must stand before the record case, since both match an object
        // contract.
        return contracts.ResolveContract(type) switch
        {
            JsonDictionaryContract map => new JsonSchema
            {
                Type = JsonSchemaType.Object,
                AdditionalProperties = Describe(map.DictionaryValueType!, definitions),
            },
            JsonArrayContract list => new JsonSchema { Type = JsonSchemaType.Array, Items = Describe(list.CollectionItemType!, definitions) },
            JsonObjectContract when type.IsInterface => new JsonSchema { Type = JsonSchemaType.Object }, // a component: it has a schema of its own
            JsonObjectContract record => DescribeOnce(record, definitions),
            _ => new JsonSchema { Type = TypeOf(type) },
        };
    }

    private JsonSchema DescribeOnce(JsonObjectContract record, SortedDictionary<string, JsonSchema> definitions)
    {
        string name = record.UnderlyingType.Name;
        // The name is entered before the fields are described. A record Node with a field of type
        // Node finds its name taken on the second visit and gets just a reference, which ends the
        // recursion. The key leaves out the namespace, so records need distinct short names.
        if (definitions.TryAdd(name, new JsonSchema())) // so that a record may hold its like
        {
            definitions[name] = DescribeFields(record, definitions);
        }
        return new JsonSchema { Reference = JsonSchema.DefinitionsPath + name };
    }

    private JsonSchema DescribeFields(JsonObjectContract record, SortedDictionary<string, JsonSchema> definitions)
    {
        List<JsonProperty> fields = [.. record.Properties.Where(static property => !property.Ignored)];
        List<string> required = [.. fields.Where(IsRequired).Select(static field => field.PropertyName!)];
        return new JsonSchema
        {
            Type = JsonSchemaType.Object,
            Required = required.Count > 0 ? required : null,
            Properties = fields.ToDictionary(static field => field.PropertyName!, field => Restrict(Describe(field.PropertyType!, definitions), field)),
        };
    }

    private static bool IsRequired(JsonProperty field) => Rule<RequiredAttribute>(field) is not null;

    /// <summary>
    /// Changes the schema it is given and returns the same object.
    /// </summary>
    private static JsonSchema Restrict(JsonSchema schema, JsonProperty field)
    {
        if (Rule<RangeAttribute>(field) is { } range)
        {
            // The attribute holds its bounds as objects, so they are converted to the long that
            // the schema stores.
            schema.Minimum = Convert.ToInt64(range.Minimum, null);
            schema.Maximum = Convert.ToInt64(range.Maximum, null);
        }
        if (Rule<DeniedValuesAttribute>(field) is { } denied)
        {
            // Works by name and needs a schema that already lists names, so the attribute belongs
            // on enum fields: None, Red and Blue with None denied leaves Red and Blue.
            schema.Enum = [.. schema.Enum!.Except(denied.Values.Select(static value => value!.ToString()!))];
        }
        // A missing attribute gives null, which means no limit.
        int? least = Rule<MinLengthAttribute>(field)?.Length, most = Rule<MaxLengthAttribute>(field)?.Length;
        // The same two attributes limit items, members or characters, depending on the type. A
        // reference has no Type here, so it gets none of these limits.
        switch (schema.Type)
        {
            case JsonSchemaType.Array:
                (schema.MinItems, schema.MaxItems) = (least, most);
                break;
            case JsonSchemaType.Object:
                (schema.MinProperties, schema.MaxProperties) = (least, most);
                break;
            case JsonSchemaType.String:
                (schema.MinLength, schema.MaxLength) = (least, most);
                break;
        }
        return schema;
    }

    /// <summary>
    /// Null when the field does not carry the attribute.
    /// </summary>
    private static T? Rule<T>(JsonProperty field) where T : Attribute =>
        field.AttributeProvider!.GetAttributes(typeof(T), inherit: true).FirstOrDefault() as T;

    /// <summary>
    /// Other types, such as decimal, throw while the schema is generated, so a field of a new
    /// simple type needs a case here or a provider.
    /// </summary>
    private static JsonSchemaType TypeOf(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.String => JsonSchemaType.String,
        TypeCode.Boolean => JsonSchemaType.Boolean,
        TypeCode.Int32 or TypeCode.Int64 => JsonSchemaType.Integer,
        TypeCode.Single or TypeCode.Double => JsonSchemaType.Number,
        _ => throw new NotSupportedException($"No schema is known for {type}."),
    };
}
