/*
 * Turns configuration text into the fields of a settings object and judges such text beforehand.
 * Applying goes through Read, which parses into a separate object, checks it and throws on any
 * error; only then does TakeFields copy the values over. Validate adds the schema to those checks
 * and collects the errors instead of throwing. Initialize must run first, since it decides whether
 * validation is on. Classes that keep the raw text bypass the parsing.
 */
using System.Globalization;
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Norvale.Services;
using Norvale.Services.Json;
using QuenMark.Utils.Helpers;

namespace Norvale.RemoteConfig;

/// <summary>Reads its configuration into a new object of the same class first, so that a text that breaks off changes nothing.</summary>
/// <typeparam name="T">The settings class itself.</typeparam>
public abstract class BaseRemoteConfigSettingsGeneric<T> : BaseRemoteConfigSettings
    where T : BaseRemoteConfigSettingsGeneric<T>
{
    public const string ConfigHashKeyFormat = "config_{0}_hash";

    private static readonly JsonPropertyCollection Properties =
        ((JsonObjectContract)JsonTools.GetJsonSerializerSetting().ContractResolver!.ResolveContract(typeof(T))).Properties;

    /// <summary>
    /// Leaves out what the serializer ignores or cannot write, so TakeFields never touches
    /// runtime-only members. The flag marks the numbers that it has to shift.
    /// </summary>
    private static readonly (JsonProperty Field, bool IsLevelNumber)[] Fields =
        [.. Properties.Where(static field => field is { Ignored: false, Writable: true })
            .Select(static field => (field, field.AttributeProvider!.GetAttributes(typeof(LevelNumberAttribute), inherit: true).Count > 0))];

    private readonly Type _configType = typeof(T);
    private readonly List<string> _validationErrors = [];
    /// <summary>
    /// False until Initialize has run. While it is false, IsConfigValidInternalGeneric accepts any
    /// text, and LogProblems and FindUnknownFields report nothing.
    /// </summary>
    private bool _validationEnabled;
    private JsonSchema? _configSchema;
    /// <summary>
    /// The text that LogProblems saw last, so that repeated updates with the same value neither
    /// validate nor log it again.
    /// </summary>
    private string _checkedValue = "";

    /// <summary>Parsed when it is first needed: a start without saved files needs none.</summary>
    private JsonSchema ConfigSchema => _configSchema ??= GetConfigSchema();

    public override Task Initialize()
    {
        _validationEnabled = GetRemoteConfigSetting(out RemoteConfigSetting? setting) && setting.ValidationEnabled;
        if (ConfigConvertersMap.NameTypeMap.TryGetValue(_configType, out IConfigConverter? converter))
        {
            // Must come before base.Initialize, which runs the first Update and may already call
            // Convert on this converter.
            converter.Initialize(this);
        }
        return base.Initialize();
    }

    public override Task<(bool IsValid, List<string> Errors)> IsConfigValidInternalGeneric(string newConfigData)
    {
        if (!_validationEnabled)
        {
            return Task.FromResult((true, _validationErrors));
        }
        _validationErrors.Clear();
        // The list is the shared field, so a result holds only until the next call clears it.
        return Task.FromResult((Validate(newConfigData, _validationErrors), _validationErrors));
    }

    public void _ApplyNewConfigDataForTestOnly(T config) => ApplyNewConfigData(config);

    /// <summary>Takes a freshly read configuration over. What counts otherwise in the game than in a file is changed here.</summary>
    protected virtual void ApplyNewConfigData(T config) => TakeFields(config);

    /// <summary>Everything that a file can say.</summary>
    protected void TakeFields(T config)
    {
        foreach ((JsonProperty field, bool isLevelNumber) in Fields)
        {
            object? value = field.ValueProvider!.GetValue(config);
            // Files count levels from 1 and the game from 0: level 12 in the file becomes id 11. A
            // field that the text left out is overwritten too, with the default of the new object.
            field.ValueProvider.SetValue(this, isLevelNumber ? (int)value! - 1 : value);
        }
    }

    /// <summary>The same for classes that keep the text itself.</summary>
    protected virtual void ApplyNewConfigData(string config)
    {
    }

    /// <summary>
    /// Checks what a schema cannot say. Other threads call it, so it looks only at the new configuration.
    /// </summary>
    protected virtual bool IsConfigValidInternal(T config, List<string> errors) => true;

    /// <summary>Whether a changed text should raise the event.</summary>
    protected virtual bool CheckConfigChangesViaHash() => false;

    /// <summary>
    /// True hands the text unparsed to the string overload and turns off the checks in
    /// ThrowIfUnusable and Rehearse, so such a class has to bring its own.
    /// </summary>
    protected virtual bool ApplyRawConfigData() => false;

    protected override void TryConvertConfigItems()
    {
        if (AllSettings.HintsSettings.IsAnyHintDisabled && ConfigConvertersMap.NameTypeMap.TryGetValue(_configType, out IConfigConverter? converter))
        {
            converter.Convert();
        }
    }

    protected override void ApplyNewConfigDataGeneric(string newConfigData)
    {
        if (CheckConfigChangesViaHash())
        {
            CheckConfigHash(newConfigData);
        }
        if (ApplyRawConfigData())
        {
            ApplyNewConfigData(newConfigData);
        }
        else
        {
            // Read throws before a field is assigned; the base class catches that and tries the
            // next text.
            ApplyNewConfigData(Read(newConfigData));
        }
    }

    protected override void LogProblems(string newConfigData)
    {
        if (!_validationEnabled || _checkedValue == newConfigData)
        {
            return;
        }
        _checkedValue = newConfigData;
        List<string> errors = [];
        if (Validate(newConfigData, errors))
        {
            // Only for a text that passed, because the handler in FindUnknownFields would list any
            // other parsing error as an unknown field.
            errors = FindUnknownFields(newConfigData);
        }
        if (errors.Count > 0)
        {
            Host.Current.Log.Write($"The value of '{Key}' has problems.\n{string.Join("\n", errors)}", LogKind.Warning);
        }
    }

    internal override void ThrowIfUnusable(string value)
    {
        if (!ApplyRawConfigData())
        {
            // Checked before CompleteValue, which may add known fields and so hide that the text
            // had none.
            ThrowIfForeign(value);
            Read(CompleteValue(value));
        }
    }

    internal override void Rehearse()
    {
        if (!ApplyRawConfigData() && GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            Read(SettingTexts.ReadPackaged(setting)); // no other service is there yet
        }
    }

    public override List<string> FindUnknownFields(string text)
    {
        List<string> unknown = [];
        JsonSerializerSettings settings = new(JsonTools.GetJsonSerializerSetting())
        {
            MissingMemberHandling = MissingMemberHandling.Error,
            Error = (_, failure) =>
            {
                // Marking the error as handled lets the parser go on, so one pass finds all
                // unknown fields and not just the first.
                failure.ErrorContext.Handled = true;
                unknown.Add(failure.ErrorContext.Error.Message);
            },
        };
        if (_validationEnabled)
        {
            JsonConvert.DeserializeObject<T>(text, settings);
        }
        return unknown;
    }

    private static T DeserializeObject(string text)
    {
        // An empty text or a bare null parses without an error but gives no object.
        T config = JsonConvert.DeserializeObject<T>(text, JsonTools.GetJsonSerializerSetting()) ?? throw new JsonSerializationException("There is no configuration.");
        ThrowIfForeign(text);
        return config;
    }

    /// <summary>One misspelt word may be all that there is. Taken for settings, it would empty them.</summary>
    private static void ThrowIfForeign(string text)
    {
        using JsonTextReader reader = new(new StringReader(text));
        while (reader.Read())
        {
            // Depth 1 means the names directly in the outermost object; a match further down does
            // not count. One known name is enough, whatever stands beside it.
            if (reader is { Depth: 1, TokenType: JsonToken.PropertyName, Value: string name } && Properties.GetClosestMatchProperty(name) is { Ignored: false })
            {
                return;
            }
        }
        throw new JsonSerializationException($"It has none of its fields: {string.Join(", ", Fields.Select(static field => field.Field.PropertyName))}.");
    }

    /// <summary>
    /// Does not consult the schema, so a text that Validate refuses can still be applied if it
    /// parses and keeps the rules.
    /// </summary>
    private T Read(string text)
    {
        T config = DeserializeObject(text);
        List<string> errors = [];
        ConfigRules.Check(config, errors);
        return errors.Count == 0 && IsConfigValidInternal(config, errors)
            ? config
            : throw new JsonSerializationException(string.Join("\n", errors));
    }

    private bool Validate(string text, List<string> errors)
    {
        try
        {
            // Schema problems do not end the check: parsing and the rules still add theirs. The
            // class's own check runs only if there were none, so it can rely on a candidate that
            // keeps the rules.
            errors.AddRange(ConfigSchema.FindProblems(text, JsonTools.GetJsonLoadSettings()));
            T candidate = DeserializeObject(text);
            ConfigRules.Check(candidate, errors);
            return errors.Count == 0 && IsConfigValidInternal(candidate, errors);
        }
        catch (Exception failure)
        {
            errors.Add(JsonSchema.Describe(failure));
            return false;
        }
    }

    private JsonSchema GetConfigSchema()
    {
        GetRemoteConfigSetting(out RemoteConfigSetting? setting);
        // The setting cannot be null here: the schema is needed only with validation on, and that
        // requires the attribute.
        return JsonSchema.ReadPackaged(setting!.PathToJsonSchemaValidationFile());
    }

    private void CheckConfigHash(string text)
    {
        if (!GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            return;
        }
        string fetched = RemoteConfigManager.Instance.GetValue(setting.KeyRemoteConfig);
        if (SettingTexts.IsJson(fetched) && fetched != text)
        {
            return; // a file stands in for the value, at every start until the first sync
        }
        string hashKey = string.Format(CultureInfo.InvariantCulture, ConfigHashKeyFormat, setting.KeyRemoteConfig);
        string hash = Md5Helper.GetMD5(text);
        // The new hash is stored along with the flag, so the same text does not count as new a
        // second time.
        if (DataServices.Local.GetString(hashKey) != hash)
        {
            RemoteConfigUtils.SetIsNewConfig(setting.KeyRemoteConfig, true);
            DataServices.Local.SetString(hashKey, hash);
        }
    }
}
