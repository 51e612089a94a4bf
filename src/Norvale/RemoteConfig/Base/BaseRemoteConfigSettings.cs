using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using Kiln;
using Newtonsoft.Json;
using Norvale.Services.Analytics;

namespace Norvale.RemoteConfig;

/// <summary>
/// Settings that come from remote configuration: all of them under one key, or each property under a key of its own. Until
/// something was fetched, and where that is no use, they come from the file that was saved last, or from the packaged one.
/// </summary>
public abstract class BaseRemoteConfigSettings : BaseSettings, IValidatableConfig
{
    private RemoteConfigSetting? _setting;
    private (PropertyInfo Property, RemoteConfigSetting Setting)[]? _properties;

    /// <summary>Whether the packaged file is in force.</summary>
    [JsonIgnore]
    public bool IsLocale { get; private set; }

    /// <summary>What the log calls these settings.</summary>
    internal string Key => GetRemoteConfigSetting(out RemoteConfigSetting? setting) ? setting.KeyRemoteConfig : GetType().Name;

    public override async Task Initialize()
    {
        await ProcessingLoadedConfigVersion();
        await Update(cache: true);
    }

    public override async Task Update(bool cache)
    {
        ApplyConfigData(cache);
        TryConvertConfigItems();
        await UpdateInternal();
    }

    public virtual Task<(bool IsValid, List<string> Errors)> IsConfigValid(string newConfigData) => IsConfigValidInternalGeneric(newConfigData);

    public abstract Task<(bool IsValid, List<string> Errors)> IsConfigValidInternalGeneric(string newConfigData);

    /// <summary>The key of the whole class, if it has one.</summary>
    public virtual bool GetRemoteConfigSetting([NotNullWhen(true)] out RemoteConfigSetting? setting) =>
        (setting = _setting ??= GetType().GetCustomAttribute<RemoteConfigSetting>()) is not null;

    internal abstract void ThrowIfUnusable(string value);

    /// <summary>What somebody wrote there in vain: the game goes on without it, and they would wait for it to come.</summary>
    internal virtual IEnumerable<string> FindSlips() => [];

    /// <summary>Fields that are not in the class, for a text that is valid.</summary>
    public abstract List<string> FindUnknownFields(string text);

    /// <summary>Reads the packaged file for nothing.</summary>
    internal abstract void Rehearse();

    /// <summary>Turns rewards that the player could not use into coins.</summary>
    protected abstract void TryConvertConfigItems();

    /// <summary>Called whenever new data may have been applied.</summary>
    protected virtual Task UpdateInternal() => Task.CompletedTask;

    protected abstract void ApplyNewConfigDataGeneric(string newConfigData);

    /// <summary>Gives a value what it leaves out, where that means "as before". Files must be whole.</summary>
    protected virtual string CompleteValue(string value) => value;

    /// <summary>Logs what a value that is used unchecked would have been refused for.</summary>
    protected abstract void LogProblems(string newConfigData);

    private static bool IsAbsoluteUrl(string value) => Uri.IsWellFormedUriString(value, UriKind.Absolute);

    private void ApplyConfigData(bool cache)
    {
        _properties ??= [.. GetType().GetProperties()
            .Select(static property => (property, property.GetCustomAttribute<RemoteConfigSetting>()!))
            .Where(static pair => pair.Item2 is not null)];
        if (_properties.Length == 0)
        {
            UpdateClass(cache);
        }
        foreach ((PropertyInfo property, RemoteConfigSetting setting) in _properties)
        {
            UpdateProperty(property, setting);
        }
    }

    private void UpdateClass(bool cache)
    {
        if (!GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            return;
        }
        string value = cache ? "" : RemoteConfigManager.Instance.GetValue(setting.KeyRemoteConfig);
        if (value.Length == 0 || SettingTexts.IsJson(value) || IsAbsoluteUrl(value))
        {
            UpdatePropertySettings(null, setting, SettingTexts.IsJson(value) ? CompleteValue(value) : value);
        }
    }

    private void UpdateProperty(PropertyInfo property, RemoteConfigSetting setting)
    {
        string value = RemoteConfigManager.Instance.GetValue(setting.KeyRemoteConfig);
        if (SettingTexts.IsJson(value) || (property.PropertyType != typeof(string) && IsAbsoluteUrl(value)))
        {
            UpdatePropertySettings(property, setting, value);
        }
        else
        {
            SetProperty(property, value, setting);
        }
    }

    /// <summary>A value of the wrong kind changes nothing: it may have been saved, and would then stop every start.</summary>
    private void SetProperty(PropertyInfo property, string value, RemoteConfigSetting setting)
    {
        try
        {
            property.SetValue(this, Convert.ChangeType(value, property.PropertyType, CultureInfo.InvariantCulture));
        }
        catch (Exception failure) when (failure is FormatException or InvalidCastException or OverflowException)
        {
            Host.Current.Log.WriteOnce($"'{value}' is no {property.PropertyType.Name} for '{setting.KeyRemoteConfig}'.", LogKind.Warning);
        }
    }

    /// <summary>Takes the first text that can be used.</summary>
    private void UpdatePropertySettings(PropertyInfo? property, RemoteConfigSetting setting, string fetched)
    {
        foreach ((SettingTexts.Source source, string text) in SettingTexts.Find(setting, fetched))
        {
            if (source != SettingTexts.Source.Fetched)
            {
                IsLocale = source == SettingTexts.Source.Packaged;
            }
            else if (property is null)
            {
                LogProblems(text);
            }
            if (IsUpdateProperty(text, property))
            {
                return;
            }
            if (source == SettingTexts.Source.Saved)
            {
                RemoteConfigUtils.DeleteConfigFile(this, withConfigUpdate: true);
            }
        }
    }

    private bool IsUpdateProperty(string json, PropertyInfo? property)
    {
        try
        {
            if (property is null)
            {
                ApplyNewConfigDataGeneric(json);
            }
            else if (property.GetValue(this) is { } value)
            {
                JsonConvert.PopulateObject(json, value);
            }
            else
            {
                property.SetValue(this, JsonConvert.DeserializeObject(json, property.PropertyType));
            }
            return true;
        }
        catch (Exception failure)
        {
            string key = property?.GetCustomAttribute<RemoteConfigSetting>()?.KeyRemoteConfig ?? Key;
            Host.Current.Log.WriteOnce($"{GetType().Name} cannot use its configuration '{key}'. {(failure is JsonException ? failure.Message : failure)}", LogKind.Error);
            return false;
        }
    }

    /// <summary>Drops a saved file that this build does not read any more.</summary>
    private async Task ProcessingLoadedConfigVersion()
    {
        if (!GetRemoteConfigSetting(out RemoteConfigSetting? setting) || RemoteConfigManager.Instance.Net.IsNeeded)
        {
            return;
        }
        string key = setting.KeyRemoteConfig;
        string lastUrl = RemoteConfigUtils.LastLoadedConfigUrl(key);
        bool hasFile = RemoteConfigUtils.HasFile(key);
        bool isObsolete = lastUrl.Length == 0
            ? hasFile && RemoteConfigUtils.GetLocalVersion(key) != 0
            : !RemoteConfigUtils.IsVersionEquals(key, lastUrl.Split('?')[0]);
        if (hasFile && !isObsolete)
        {
            isObsolete = RemoteConfigUtils.GetFile(key) is { } text && !(await IsConfigValid(text)).IsValid;
        }
        if (!isObsolete)
        {
            return;
        }
        Tween.DelayedCall(0.01f, () => AnalyticsHelper.ConfigSettings.TrackLocalObsoleteConfig(key, lastUrl));
        RemoteConfigUtils.DeleteConfigFile(this, withConfigUpdate: false);
        RemoteConfigUtils.SetLastLoadedConfigUrl(key, "");
        RemoteConfigUtils.SetIsNewConfig(key, true);
    }
}
