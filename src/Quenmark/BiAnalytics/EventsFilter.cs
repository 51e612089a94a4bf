using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics;

/// <summary>Lets through the events that the configuration names, some of them under another name. Any thread may ask.</summary>
internal sealed class EventsFilter
{
    private readonly BiSettings _settings;
    private readonly IInternalLogger _internalLogger;

    /// <summary>What each event is sent as. Replaced as a whole, because others read it meanwhile.</summary>
    private volatile Dictionary<string, string> _names = [];

    public EventsFilter(BiSettings settings, IInternalLogger internalLogger)
    {
        (_settings, _internalLogger) = (settings, internalLogger);
        Update();
    }

    public void Update()
    {
        // The lists come from afar, and may hold nothing where a name should be.
        Dictionary<string, string> names = new((_settings.Config.EventMap ?? []).Where(static pair => pair.Value is not null));
        foreach (string name in (_settings.Config.EventList ?? []).OfType<string>())
        {
            names[name] = name;
        }
        _names = names;
    }

    public bool IsNeedSendEvent(string? eventName, out string correctedEventName)
    {
        if (eventName is not null && _names.TryGetValue(eventName, out string? name))
        {
            correctedEventName = name;
            return true;
        }
        correctedEventName = eventName ?? "";
        _internalLogger.Log(LogTag.System, $"Event {eventName} was rejected by filters");
        return false;
    }
}
