/*
 * Ties the parts of the client together: the constructor readies settings, configuration and
 * filter, and Init builds the chain that turns events into requests. An event goes from SendEvent
 * through the filter, which may rename it, and then by way of the host's Post to the
 * RequestService. The setters write to the saved data, the configuration or the logger, and work
 * before Init too. The field _requestService doubles as the sign that Init is done.
 */
using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Records;
using Quenmark.BiAnalytics.SavedData;
using Quenmark.BiAnalytics.Sending;
using Quenmark.BiAnalytics.Sessions;
using Quenmark.BiAnalytics.Validation;

namespace Quenmark.BiAnalytics;

public sealed class BiAnalyticsImp : IBiAnalytics
{
    private readonly Host _host = Host.Current;
    private readonly FuncInternalLogger _internalLogger = new();
    private readonly InternalDataContainer _dataContainer = new();
    private readonly BiSettings _settings;
    private readonly BiConfigService _configService;
    private readonly EventsFilter _eventsFilter;
    private EventsReceiveAndSendValidator? _eventsTestValidator;

    /// <summary>Null until everything is ready.</summary>
    private volatile RequestService? _requestService;

    public BiAnalyticsImp(BiSettings? settings = null)
    {
        _settings = settings ?? BiSettings.Load();
        // The order matters: the config service fills _settings.Config in its constructor, and the
        // filter reads the event lists from there in its own.
        _configService = new BiConfigService(_settings, _dataContainer, _internalLogger);
        _eventsFilter = new EventsFilter(_settings, _internalLogger);
    }

    public BiEvents? Events { get; private set; }

    public IBiAnalytics Init(IProperty[] userProperties, string appsflyerId)
    {
        // A second call changes nothing: neither its properties nor its id are taken.
        if (_requestService is not null)
        {
            return this;
        }
        // Stored first, so that the container already holds the id when the system properties are
        // built from it.
        Save(BiSavedKeys.AppsflyerId, appsflyerId);
        IProperty[] systemProperties = new PropertyBuilder(_settings, _dataContainer).BuildSystemProperties();
        FinalEventFormHandler records = new(systemProperties, userProperties, _internalLogger);
        Events = new BiEvents(SendEvent);
        _eventsTestValidator = new EventsReceiveAndSendValidator(_dataContainer);
        RequestService requests = new(_dataContainer, _settings, records, _eventsTestValidator, _internalLogger);
        HandlerContainer handlers = new(new BiInternalEvents(requests), _settings, _dataContainer);
        requests.Initialize();
        // This volatile write comes after Initialize, so a thread that sees the field set also
        // sees a service that is set up.
        _requestService = requests;
        handlers.FireEvents(true);
        handlers.SubscribeFocus();
        return this;
    }

    public IBiAnalytics SetConfig(string? config)
    {
        _configService.SetConfig(config);
        // The filter keeps its own table of names, so a new configuration has no effect on it
        // until this call.
        _eventsFilter.Update();
        return this;
    }

    public IBiAnalytics SetAppmetricaId(string appmetricaId) => Save(BiSavedKeys.AppmetricaId, appmetricaId);

    public IBiAnalytics SetIsTest(bool isTest)
    {
        _dataContainer.SetBool(BiSavedKeys.IsTest, isTest);
        _dataContainer.Save();
        return this;
    }

    public IBiAnalytics SetAbTestGroup(string? abTestGroup) =>
        string.IsNullOrEmpty(abTestGroup) ? this : Save(BiSavedKeys.AbTestGroup, abTestGroup);

    public IBiAnalytics SetLogFunc(Action<LogTag, string>? log)
    {
        _internalLogger.SetupLog(log);
        return this;
    }

    public IBiAnalytics SetExceptionFunc(Action<LogTag, Exception>? logException)
    {
        _internalLogger.SetupException(logException);
        return this;
    }

    public void SendEvent(string eventName, Dictionary<string, object?>? eventData)
    {
        // The filter runs on the caller's thread, and only an accepted event is posted, under its
        // corrected name. Before Init the filter is not asked, so an early event leaves no message
        // about a rejection.
        if (_requestService is { } requests && _eventsFilter.IsNeedSendEvent(eventName, out string correctedEventName))
        {
            _host.Post(() => requests.SendEvent(correctedEventName, eventData));
        }
    }

    public Func<string> ActivateEventValidationFunc(bool isActive)
    {
        _dataContainer.SetBool(BiSavedKeys.TestValidatorEnabled, isActive);
        // Before Init there is no validator to switch, and only the saved flag changes.
        _eventsTestValidator?.SetActive(isActive);
        // The field is read at each call, so a function fetched before Init gives real figures
        // once Init has run.
        return () => _eventsTestValidator?.GetCurrentValidationInfo() ?? "Cannot get events validation info: BI not initialized.";
    }

    private BiAnalyticsImp Save(string key, string value)
    {
        _dataContainer.SetString(key, value);
        _dataContainer.Save();
        return this;
    }
}
