using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Norvale.Services.Json;

/// <summary>Leaves out what cannot be set: such members are worked out, not configured.</summary>
public sealed class WritablePropertiesOnlyJsonContractResolver : DefaultContractResolver
{
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
        [.. base.CreateProperties(type, memberSerialization).Where(static property => property.Writable)];
}
