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
    private BiConfig? _content;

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
        if (_content?.EventList is not { Count: > 0 })
        {
            yield return "The EventList is empty. Events that EventMap does not name are neither sent nor kept.";
        }
        if (_content?.RequestUrl is { Length: > 0 } url && !url.IsWellFormedWebAddress())
        {
            yield return $"The RequestUrl '{url}' is no address.";
        }
    }

    protected override bool ApplyRawConfigData() => true;

    protected override void ApplyNewConfigData(string config) => (_content, _config) = (Read(config), config);

    /// <summary>One misspelt word may be all that there is. The client would empty its list of events for it.</summary>
    private static BiConfig Read(string text)
    {
        var fields = JObject.Parse(text);
        return Array.Exists(typeof(BiConfig).GetFields(), field => fields.TryGetValue(field.Name, StringComparison.OrdinalIgnoreCase, out _))
            ? fields.ToObject<BiConfig>()!
            : throw new JsonSerializationException("It has none of its fields.");
    }
}
