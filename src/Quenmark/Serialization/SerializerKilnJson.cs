/*
 * Serializes through one shared SerializerJsonLib whose contract resolver shows Json.NET only the
 * public instance fields of an object.
 */
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Quenmark.Serialization;

/// <summary>For plain records: it writes their public fields and nothing else.</summary>
public sealed class SerializerKilnJson : ISerializer
{
    /// <summary>
    /// Shared because a resolver caches the contracts it builds by reflection.
    /// </summary>
    private static readonly SerializerJsonLib Records = new(new JsonSerializerSettings { ContractResolver = new FieldsResolver() });

    public string Serialize<T>(T value) => Records.Serialize(value);

    public T Deserialize<T>(string value, T defaultValue) => Records.Deserialize(value, defaultValue);

    private sealed class FieldsResolver : DefaultContractResolver
    {
        /// <summary>
        /// Properties are left out even when public, so an object with properties alone is written
        /// as "{}".
        /// </summary>
        protected override List<MemberInfo> GetSerializableMembers(Type objectType) =>
            [.. objectType.GetFields(BindingFlags.Instance | BindingFlags.Public)];
    }
}
