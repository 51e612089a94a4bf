/*
 * Walks a JSON value and its schema side by side and collects the mismatches instead of stopping
 * at the first. `Run` starts `Check` at the root; `Check` resolves references, compares the type,
 * looks into the content and then asks the outside validators, and objects and arrays lead back
 * into `Check` for their children. The errors gather in one list that belongs to the instance and
 * is returned as it is, so a second `Run` would add to the result of the first. A reference that
 * the root schema does not define ends the walk with a `JsonException`, because that is a fault of
 * the schema and not of the value.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Norvale.Services.Json;

/// <summary>One walk over a value with its schema.</summary>
internal sealed class JsonSchemaValidation(JsonSchema root, IReadOnlyList<IJsonSchemaValidator> validators)
{
    private readonly List<ValidationError> _errors = [];

    public IReadOnlyList<ValidationError> Run(JToken value)
    {
        Check(root, value);
        return _errors;
    }

    private void Check(JsonSchema schema, JToken value)
    {
        schema = Resolve(schema);
        // A schema without a type lets every kind of value through to its content. After a
        // mismatch the content is not examined, so a wrong type brings no follow-up errors about
        // counts or fields.
        if (schema.Type is { } type && !IsOfType(value, type))
        {
            Raise(value, $"Expected {type}, but got {value.Type}.");
        }
        else
        {
            CheckContent(schema, value);
        }
        // Runs after a type mismatch too, so a validator must cope with any kind of value. The
        // children were visited above, so their errors stand before those that validators raise
        // for this value.
        foreach (IJsonSchemaValidator validator in validators)
        {
            if (validator.CanValidate(schema))
            {
                foreach (string problem in validator.FindProblems(value))
                {
                    Raise(value, problem);
                }
            }
        }
    }

    private void CheckContent(JsonSchema schema, JToken value)
    {
        // Chosen by what the value is, not by what the schema declares, so limits also hold where
        // the schema names no type. Booleans and nulls match no case and have no further rules.
        switch (value)
        {
            case JObject fields:
                CheckFields(schema, fields);
                break;
            case JArray items:
                CheckCount(items, items.Count, "items", schema.MinItems, schema.MaxItems);
                if (schema.Items is { } itemSchema)
                {
                    foreach (JToken item in items)
                    {
                        Check(itemSchema, item);
                    }
                }
                break;
            case { Type: JTokenType.String }:
                CheckText(schema, value, (string)value!);
                break;
            case { Type: JTokenType.Integer or JTokenType.Float }:
                CheckNumber(schema, value, Convert.ToDouble(((JValue)value).Value, CultureInfo.InvariantCulture));
                break;
        }
    }

    private void CheckFields(JsonSchema schema, JObject fields)
    {
        foreach (string name in schema.Required ?? [])
        {
            if (!fields.ContainsKey(name))
            {
                Raise(fields, $"The required field '{name}' is missing.");
            }
        }
        CheckCount(fields, fields.Count, "entries", schema.MinProperties, schema.MaxProperties);
        foreach ((string name, JToken? value) in fields)
        {
            // A field's own schema wins over the one for additional properties. If only `a` is
            // listed, `b` is checked against `AdditionalProperties`, and without that it is
            // accepted unseen.
            if ((schema.Properties?.GetValueOrDefault(name) ?? schema.AdditionalProperties) is { } fieldSchema)
            {
                Check(fieldSchema, value!);
            }
        }
    }

    private void CheckText(JsonSchema schema, JToken value, string text)
    {
        // `Length` counts UTF-16 units, so an emoji outside the basic plane counts as two
        // characters.
        CheckCount(value, text.Length, "characters", schema.MinLength, schema.MaxLength);
        if (schema.Enum is { } names && !names.Contains(text))
        {
            Raise(value, $"'{text}' is none of {string.Join(", ", names)}.");
        }
    }

    private void CheckNumber(JsonSchema schema, JToken value, double number)
    {
        // Both limits are inclusive: with a minimum of 1, the number 1 passes and 0.5 is reported.
        if (number < schema.Minimum)
        {
            Raise(value, string.Create(CultureInfo.InvariantCulture, $"{number} is less than {schema.Minimum}."));
        }
        if (number > schema.Maximum)
        {
            Raise(value, string.Create(CultureInfo.InvariantCulture, $"{number} is more than {schema.Maximum}."));
        }
    }

    /// <summary>
    /// A limit that is null makes its comparison false, so it raises nothing. With `least` 2 and
    /// `most` 4, counts from 2 to 4 pass and 5 is reported.
    /// </summary>
    private void CheckCount(JToken value, int count, string what, int? least, int? most)
    {
        if (count < least)
        {
            Raise(value, $"There are {count} {what}, but there must be at least {least}.");
        }
        if (count > most)
        {
            Raise(value, $"There are {count} {what}, but there may be at most {most}.");
        }
    }

    private JsonSchema Resolve(JsonSchema schema)
    {
        // A definition may itself be a reference, hence the loop. Names are looked up in the root
        // schema only, and whatever else stands beside a reference is ignored, since the
        // definition replaces the whole schema.
        while (schema.Reference is { } path)
        {
            schema = path.StartsWith(JsonSchema.DefinitionsPath, StringComparison.Ordinal)
                && root.Definitions?.GetValueOrDefault(path[JsonSchema.DefinitionsPath.Length..]) is { } definition
                    ? definition
                    : throw new JsonException($"The schema does not define '{path}'.");
        }
        return schema;
    }

    private void Raise(JToken value, string message)
    {
        // `JToken` implements the line information explicitly, so it is reachable only through the
        // interface. Both numbers are 0 for a token that was not loaded from text with line
        // information.
        IJsonLineInfo place = value;
        _errors.Add(new ValidationError(message, value.Path, place.LineNumber, place.LinePosition));
    }

    /// <summary>
    /// Goes by how the number was written: `3` is both an integer and a number, but `3.0` is read
    /// as a float and fails `Integer`.
    /// </summary>
    private static bool IsOfType(JToken value, JsonSchemaType type) => type switch
    {
        JsonSchemaType.Object => value.Type == JTokenType.Object,
        JsonSchemaType.Array => value.Type == JTokenType.Array,
        JsonSchemaType.String => value.Type == JTokenType.String,
        JsonSchemaType.Integer => value.Type == JTokenType.Integer,
        JsonSchemaType.Number => value.Type is JTokenType.Integer or JTokenType.Float,
        JsonSchemaType.Boolean => value.Type == JTokenType.Boolean,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
