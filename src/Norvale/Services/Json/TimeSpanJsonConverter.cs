/*
 * Turns duration texts into `TimeSpan` values and back. The syntax is left to `DurationText.Read`;
 * this converter adds the place in the JSON to its complaint and throws. Writing uses whole
 * seconds only, whatever unit the text had when it was read.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Norvale.Services.Json;

/// <summary>Reads and writes the durations of configuration (see <see cref="DurationText"/>).</summary>
public sealed class TimeSpanJsonConverter : JsonConverter<TimeSpan>
{
    public const string Format = DurationText.Format;

    public override TimeSpan ReadJson(JsonReader reader, Type objectType, TimeSpan existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Numbers and null are refused as well: a duration has to be a text.
        if (reader.TokenType != JsonToken.String)
        {
            throw JsonErrors.WrongToken(reader, objectType, nameof(TimeSpan), JsonToken.String);
        }
        // The result is null on success and otherwise tells what is wrong, so `duration` counts
        // only when this does not match.
        if (DurationText.Read((string?)reader.Value, out TimeSpan duration) is { } problem)
        {
            throw new JsonSerializationException(
                $"Error converting value '{reader.Path}', with TokenType {reader.TokenType} to type '{objectType}'.\n"
                + $"Exception:\nError converting value '{reader.Path}'. {problem}");
        }
        return duration;
    }

    /// <summary>
    /// Ninety minutes become `5400s`, and a fraction of a second is rounded away.
    /// </summary>
    public override void WriteJson(JsonWriter writer, TimeSpan value, JsonSerializer serializer) =>
        writer.WriteValue(string.Create(CultureInfo.InvariantCulture, $"{value.TotalSeconds:F0}s"));
}
