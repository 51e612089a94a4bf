using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Services.Json;
using Quenmark.BiAnalytics.Configuration;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>The configuration of the event collector's client, as it came. The client reads it itself.</summary>
[RemoteConfigSetting("nv_bi_settings", ValidationEnabled = false)]
public sealed class BISettings : BaseRemoteConfigSettingsGeneric<BISettings>
{
    private string? _config;

    /// <summary>What it says. Whoever saves these settings saves this.</summary>
    [JsonExtensionData] private JObject? _fields;

    /// <summary>Null until there is one.</summary>
    public string? GetConfig() => _config;

    public override Task<(bool IsValid, List<string> Errors)> IsConfigValid(string newConfigData)
    {
        List<string> errors = [];
        try
        {
            Read(newConfigData);
        }
        catch (Exception failure)
        {
            errors.Add(JsonSchema.Describe(failure));
        }
        return Task.FromResult((errors.Count == 0, errors));
    }

    internal override void ThrowIfUnusable(string value) => Read(value);

    internal override IEnumerable<string> FindSlips()
    {
        BiConfig? content = _fields?.ToObject<BiConfig>();
        if (content?.EventList is not { Count: > 0 })
        {
            yield return "The EventList is empty. Events that EventMap does not name are neither sent nor kept.";
        }
        if (content?.RequestUrl is { Length: > 0 } url && !url.IsWellFormedWebAddress())
        {
            yield return $"The RequestUrl '{url}' is no address.";
        }
    }

    protected override bool ApplyRawConfigData() => true;

    protected override void ApplyNewConfigData(string config) => (_fields, _config) = (Read(config), config);

    /// <summary>One misspelt word may be all that there is. The client would empty its list of events for it.</summary>
    private static JObject Read(string text)
    {
        var fields = JObject.Parse(text);
        if (!Array.Exists(typeof(BiConfig).GetFields(), field => fields.TryGetValue(field.Name, StringComparison.OrdinalIgnoreCase, out _)))
        {
            throw new JsonSerializationException("It has none of its fields.");
        }
        JsonConvert.PopulateObject(text, new BiConfig()); // fails as the client would, which takes no 600.0 for 600
        return fields;
    }
}
