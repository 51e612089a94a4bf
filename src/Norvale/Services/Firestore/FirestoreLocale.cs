using Newtonsoft.Json;

namespace Norvale.Services.Firestore;

/// <summary>The progress in one language.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FirestoreLocale
{
    [JsonProperty] public int Level { get; set; }
}
