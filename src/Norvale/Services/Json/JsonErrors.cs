/*
 * Builds the exception for a JSON token of the wrong kind, naming the path, the token found and
 * the one expected.
 */
using Newtonsoft.Json;

namespace Norvale.Services.Json;

internal static class JsonErrors
{
    public static JsonSerializationException WrongToken(JsonReader reader, Type type, string what, JsonToken expected) =>
        new($"Error converting value '{reader.Path}' with TokenType '{reader.TokenType}' to type '{type}'.\nFor {what} TokenType must be - {expected}.");
}
