/*
 * Decides whether a configured text can be found, from the container's key and its own locales.
 * Without a key, the locales must have entries; with one, the localization controller must know
 * it, or the locales stand in for it and only a warning is logged. The check may start the shared
 * `Localization` instance as a side effect, so its answer depends on the texts loaded there.
 */
using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Services.Json;

/// <summary>A text of configuration must be there: under its key, or in the configuration itself.</summary>
public sealed class LocaleContainerJsonSchemaValidator : IJsonSchemaValidator
{
    public bool CanValidate(JsonSchema schema) => schema.Format == JsonSchemaConsts.Format.LocaleContainer;

    public IEnumerable<string> FindProblems(JToken value)
    {
        if (value is not JObject container)
        {
            yield return $"LocaleContainer should be have LocaleContainer = Object. Current not correct JTokenType = {value.Type}.";
            yield break;
        }
        // A missing key and a JSON null both become the empty text and take the branch without a
        // key.
        string key = container[nameof(LocaleContainer.Key)]?.ToString() ?? "";
        // `HasValues` is false for null and for an empty object, so `"Locales": {}` counts as no
        // locales.
        bool hasLocales = container[nameof(LocaleContainer.Locales)] is { HasValues: true };
        if (key.Length == 0)
        {
            if (!hasLocales)
            {
                yield return "No Key and Locales";
            }
            yield break;
        }
        Extensions.Localization.Localization localization = Extensions.Localization.Localization.Instance;
        // Started only if no controller is there yet. A failure is reported but does not end the
        // check: while the controller is null the key counts as unknown, so missing locales add a
        // second problem.
        if (localization.Controller is null && !ClassInitializerByReflection.TryInitLocalization(localization))
        {
            yield return "Don't init LocalizationController for LocaleContainer validator";
        }
        if (localization.Controller?.Has(key) == true)
        {
            yield break;
        }
        if (hasLocales)
        {
            SimpleLog.Log("Norvale, Validation", $"Key [{key}] don't exist, but locales do", LogKind.Warning);
        }
        else
        {
            yield return $"Key [{key}] don't exist and no locales";
        }
    }
}
