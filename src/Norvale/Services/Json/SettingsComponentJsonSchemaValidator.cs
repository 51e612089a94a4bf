/*
 * Finds the class of an object by the last part of its path and checks the object against the
 * packaged schema that the class's attribute points to. An object whose name is not in the type
 * map, or whose class has no such attribute, brings no problems. What is found is gathered into
 * one text for the component, and parsed schemas are kept in `Schemas` by their path.
 */
using System.Collections.Concurrent;
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;

namespace Norvale.Services.Json;

/// <summary>Checks a settings component against the schema of its own.</summary>
public sealed class SettingsComponentJsonSchemaValidator : IJsonSchemaValidator
{
    private static readonly HostLocal<ConcurrentDictionary<string, JsonSchema>> Schemas = new(static () => new());

    /// <summary>
    /// Lets every schema of type object through, whatever its format; `FindProblems` then sorts out
    /// what is not a component.
    /// </summary>
    public bool CanValidate(JsonSchema schema) => schema.Type == JsonSchemaType.Object;

    public IEnumerable<string> FindProblems(JToken value)
    {
        string name = SettingsComponentJsonConverter.NameAt(value.Path);
        if (!SettingsComponentTypesStaticMap.NameTypeMap.TryGetValue(name, out Type? component)
            || SettingsComponentSerializingAttribute.Of(component) is not { } attribute)
        {
            return [];
        }
        // The problems are enumerated into an array inside the `try`, so a failure in the middle
        // of the check is caught too. An iterator could not do this, as C# forbids `yield return`
        // in a `try` with a `catch`.
        try
        {
            // Parsed again, so that the paths in the messages begin at the component.
            string[] problems = [.. SchemaOf(attribute).FindProblems(value.ToString(Formatting.Indented)).Select(static problem => $"\t- {problem}.")];
            return problems.Length == 0 ? [] : [$"Component '{name}' is not valid:\n{string.Join("\n", problems)}"];
        }
        catch (Exception failure)
        {
            // A schema that cannot be read becomes a problem of this component, and the walk over
            // the other values goes on.
            return [$"Can't validate config due to exception.\n  Exception:\n{failure}"];
        }
    }

    /// <summary>
    /// A failed read stores nothing, so the next call tries again. Threads that meet here may read
    /// the same schema twice, but all get the one stored first.
    /// </summary>
    private static JsonSchema SchemaOf(SettingsComponentSerializingAttribute attribute) =>
        Schemas.Value.GetOrAdd(attribute.PathToJsonSchemaValidationFile, JsonSchema.ReadPackaged);
}
