using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Norvale.Services.Json;

/// <summary>Leaves out what cannot be set: such members are worked out, not configured.</summary>
public sealed class WritablePropertiesOnlyJsonContractResolver : DefaultContractResolver
{
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
        [.. base.CreateProperties(type, memberSerialization).Where(static property => property.Writable)];

    /// <summary>Compiling an accessor for each of a thousand members took longer than all the reading, which happens once.</summary>
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);
}
