/*
 * Parses JSON without throwing on malformed text, and questions nodes that may be missing, null or
 * of another type. The checks share HasValue, which treats an absent node and a JSON null alike.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace QuenMark.Utils;

/// <summary>For JSON of uncertain shape.</summary>
public static class JSONNodeExtensions
{
    /// <summary>
    /// Text that looks like a date stays a string.
    /// </summary>
    public static bool TryParse(string? json, [NotNullWhen(true)] out JToken? node)
    {
        using JsonTextReader reader = new(new StringReader(json ?? "")) { DateParseHandling = DateParseHandling.None };
        try
        {
            // Null or empty input fails here, since there is no token to read.
            node = JToken.ReadFrom(reader);
            while (reader.Read())
            {
                // Only comments may follow; the reader refuses everything else.
            }
            return true;
        }
        catch (JsonException)
        {
            node = null;
            return false;
        }
    }

    public static bool HasValue([NotNullWhen(true)] this JToken? node) => node is not (null or { Type: JTokenType.Null });

    /// <summary>
    /// Empty text counts as empty, but an empty object or array does not.
    /// </summary>
    public static bool ValueIsNullOrEmpty([NotNullWhen(false)] this JToken? node) =>
        !node.HasValue() || node is JValue && node.ToString().Length == 0;

    /// <summary>A child that is null does not count.</summary>
    public static bool TryGetChildrenNode(this JToken? node, string childName, [NotNullWhen(true)] out JToken? child)
    {
        // An array or a plain value has no named children, so the cast gives null.
        child = (node as JObject)?[childName];
        return child.HasValue();
    }
}
