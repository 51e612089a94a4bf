/*
 * Applies JSON texts on top of the one configuration object in BiSettings. The constructor applies
 * the packaged text first and the saved one after it, so saved values win; SetConfig applies a
 * later text and saves it only if it could be read. The object is changed in place, so its readers
 * see new values, but anything built from its lists must be refreshed by the caller.
 */
using Newtonsoft.Json;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Configuration;

/// <summary>Brings texts into the configuration: the packaged one, the last one that came, and each new one.</summary>
internal sealed class BiConfigService
{
    private readonly BiSettings _settings;
    private readonly IDataContainer _dataContainer;
    private readonly IInternalLogger _internalLogger;

    public BiConfigService(BiSettings settings, IDataContainer dataContainer, IInternalLogger internalLogger)
    {
        (_settings, _dataContainer, _internalLogger) = (settings, dataContainer, internalLogger);
        LoadConfig();
    }

    public void SetConfig(string? text)
    {
        if (!string.IsNullOrEmpty(text) && TryParseIntoExistingConfig(text))
        {
            _internalLogger.Log(LogTag.System, "Config apply");
            _dataContainer.SetString(BiSavedKeys.Config, text);
            _dataContainer.Save();
        }
    }

    private void LoadConfig()
    {
        if (_settings.DefaultConfig is { Length: > 0 } packaged && TryParseIntoExistingConfig(packaged))
        {
            _internalLogger.Log(LogTag.System, "Load default config");
        }
        if (!_dataContainer.Has(BiSavedKeys.Config))
        {
            return;
        }
        if (TryParseIntoExistingConfig(_dataContainer.GetString(BiSavedKeys.Config, "")))
        {
            _internalLogger.Log(LogTag.System, "Load cached config");
        }
        else
        {
            // A saved text that cannot be read would fail again at the next start, so it is
            // removed.
            _dataContainer.Delete(BiSavedKeys.Config);
        }
    }

    /// <summary>The events are those of the new text alone; every other field that it leaves out stays as it was.</summary>
    private bool TryParseIntoExistingConfig(string text)
    {
        BiConfig config = _settings.Config;
        // Json.NET adds to lists and maps that already exist, so without clearing them the events
        // of the earlier text would remain.
        config.EventList?.Clear();
        config.EventMap?.Clear();
        try
        {
            JsonConvert.PopulateObject(text, config);
        }
        catch (JsonException failure)
        {
            _internalLogger.LogException(failure);
            return false;
        }
        // The swap is made in memory only; a saved text keeps the old address and is corrected
        // again at each load. Without an obsolete address the test fails, so an empty RequestUrl
        // stays empty.
        if (_settings.ObsoleteNonBatchRequestUrl is { Length: > 0 } obsolete && config.RequestUrl == obsolete)
        {
            config.RequestUrl = _settings.DefaultBatchRequestUrl;
        }
        return true;
    }
}
