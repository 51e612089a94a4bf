/*
 * Runs values whose schema has the time span format through `DurationText.Read` and returns its
 * complaint as a problem, where the converter would throw. Both rest on that one method, so a
 * change of the syntax belongs there.
 */
using Newtonsoft.Json.Linq;

namespace Norvale.Services.Json;

/// <summary>Accepts exactly the durations that <see cref="TimeSpanJsonConverter"/> reads.</summary>
public sealed class TimeSpanJsonSchemaValidator : IJsonSchemaValidator
{
    public const string Format = DurationText.Format;

    public bool CanValidate(JsonSchema schema) => schema.Format == JsonSchemaConsts.Format.TimeSpan;

    public IEnumerable<string> FindProblems(JToken value)
    {
        // `JsonSchemaValidation` asks even after a type mismatch, so a number does arrive here and
        // gets this message besides the type error.
        if (value.Type != JTokenType.String)
        {
            yield return $"TimeSpan should be have JTokenType = String. Current not correct JTokenType = {value.Type}.";
        }
        else if (DurationText.Read((string?)value, out _) is { } problem)
        {
            yield return $"Error converting value. {problem}";
        }
    }
}
