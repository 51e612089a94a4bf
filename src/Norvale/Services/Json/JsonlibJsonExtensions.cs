/*
 * Joins a validation error's message with its place in the JSON, as one line of text.
 */
namespace Norvale.Services.Json;

public static class JsonlibJsonExtensions
{
    public static string GetExtendedMessage(this ValidationError error) =>
        $"{error.Message} Path {error.Path}, line {error.LineNumber}, position {error.LinePosition}";
}
