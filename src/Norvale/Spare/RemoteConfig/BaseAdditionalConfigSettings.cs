/*
 * Checks the text of a config before it is used. Initialize has to run first, as it reads the
 * schema that the attribute of T points to. IsConfigValid then holds the text against that schema
 * and, if nothing is found, lets IsConfigValidInternal judge the deserialized object.
 */
using Newtonsoft.Json;
using Norvale.Services.Json;

namespace Norvale.RemoteConfig;

/// <summary>The content of a <see cref="JsonWebFile{T}"/>.</summary>
/// <typeparam name="T">The content class itself, marked with <see cref="JsonWebFileData"/>.</typeparam>
public abstract class BaseAdditionalConfigSettings<T> : IValidatableConfig
    where T : class
{
    /// <summary>
    /// IsConfigValid hands out this very list, so its next call also empties the result that an
    /// earlier caller holds.
    /// </summary>
    private readonly List<string> _validationErrors = [];
    private JsonSchema _configSchema = null!;

    public virtual Task Initialize()
    {
        _validationErrors.Clear();
        _configSchema = JsonSchema.ReadPackaged(JsonWebFileData.Of<T>().PathToJsonSchemaValidationFile());
        return Task.CompletedTask;
    }

    public virtual Task<(bool IsValid, List<string> Errors)> IsConfigValid(string newConfigData)
    {
        _validationErrors.Clear();
        return Task.FromResult((Validate(newConfigData), _validationErrors));
    }

    /// <summary>Checks what a schema cannot say.</summary>
    protected virtual bool IsConfigValidInternal(T config, List<string> errors) => true;

    private bool Validate(string text)
    {
        try
        {
            _validationErrors.AddRange(_configSchema.FindProblems(text));
            // The order matters: text that breaks the schema is never deserialized.
            return _validationErrors.Count == 0
                && IsConfigValidInternal(JsonConvert.DeserializeObject<T>(text, JsonTools.GetJsonSerializerSetting())!, _validationErrors);
        }
        catch (Exception failure)
        {
            // An exception while parsing or checking makes the config invalid and is listed as a
            // problem; it does not reach the caller.
            _validationErrors.Add(JsonSchema.Describe(failure));
            return false;
        }
    }
}
