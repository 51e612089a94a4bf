using Newtonsoft.Json.Linq;

namespace Norvale.Services.Json;

/// <summary>A rule that a schema cannot express itself.</summary>
public interface IJsonSchemaValidator
{
    bool CanValidate(JsonSchema schema);

    /// <summary>One message for each problem.</summary>
    IEnumerable<string> FindProblems(JToken value);
}
