using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Serialization;

namespace Norvale.Services.Json;

/// <param name="Validators">Asked for every value, in this order, besides the schema's own rules.</param>
public sealed record JsonSchemaReaderSettings(IReadOnlyList<IJsonSchemaValidator> Validators)
{
    internal static readonly JsonSerializerSettings Reader = new()
    {
        Converters = { new StringEnumConverter(new CamelCaseNamingStrategy()) },
        MissingMemberHandling = MissingMemberHandling.Error,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore, // "$ref" is the schema's word, not the serializer's
    };
}
