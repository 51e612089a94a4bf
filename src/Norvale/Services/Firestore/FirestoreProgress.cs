/*
 * Holds the progress part of a player's cloud document, one entry for each language.
 */
using Newtonsoft.Json;

namespace Norvale.Services.Firestore;

[JsonObject(MemberSerialization.OptIn)]
public sealed class FirestoreProgress
{
    /// <summary>By language code.</summary>
    [JsonProperty] public Dictionary<string, FirestoreLocale>? Locales { get; set; }
}
