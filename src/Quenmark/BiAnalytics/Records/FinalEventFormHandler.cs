using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Records;

/// <summary>Makes the record of an event: what the client knows, what the game knows, and the event itself.</summary>
internal sealed class FinalEventFormHandler(IProperty[] systemProperties, IProperty[] userProperties, IInternalLogger internalLogger)
{
    private readonly PropertyContainer[] _propertyContainers =
    [
        new(BiContainerKeys.System, systemProperties, internalLogger),
        new(BiContainerKeys.State, userProperties, internalLogger),
    ];

    private readonly Dictionary<string, object?> _cache = [], _event = [];
    private readonly EventJsonConverter _eventJsonConverter = new();

    /// <summary>Guards the maps, which are the same for every record.</summary>
    private readonly Lock _lockObj = new();

    /// <summary>The record as one line of JSON.</summary>
    public string ConvertToFinalEventForm(string eventName, Dictionary<string, object?>? eventData)
    {
        lock (_lockObj)
        {
            _cache.Clear();
            foreach (PropertyContainer container in _propertyContainers)
            {
                _cache[container.Key] = container.Aggregate();
            }
            _event.Clear();
            _event[BiEventKeys.EventName] = eventName;
            if (eventData is not null)
            {
                _event[BiEventKeys.EventData] = eventData;
            }
            _cache[BiContainerKeys.Event] = _event;
            return _eventJsonConverter.ConvertDataToJSon(_cache);
        }
    }
}
