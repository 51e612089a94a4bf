/*
 * Describes `TimeSpan` as a string whose format name brings in `TimeSpanJsonSchemaValidator`.
 */
namespace Norvale.Services.Json;

public sealed class TimeSpanJsonSpecGenerationProvider : IJsonSchemaProvider
{
    public bool CanProvide(Type type) => type == typeof(TimeSpan);

    public JsonSchema Provide() => new() { Type = JsonSchemaType.String, Format = JsonSchemaConsts.Format.TimeSpan };
}
