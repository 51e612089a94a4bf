using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quenmark.BiAnalytics.Records;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.BiAnalytics.Validation;

/// <summary>For test devices: counts every event that was taken and every one that arrived, over all runs.</summary>
internal sealed class EventsReceiveAndSendValidator(IDataContainer dataContainer)
{
    private readonly Lazy<Dictionary<string, int>> _receivedEventsIdMap = new(() => Load(dataContainer, BiSavedKeys.TestValidatorReceivedEventsIdMap));
    private readonly Lazy<Dictionary<string, int>> _sentEventsIdMap = new(() => Load(dataContainer, BiSavedKeys.TestValidatorSentEventsIdMap));

    /// <summary>What the last report called waiting, and whether it has arrived since.</summary>
    private readonly Dictionary<string, bool> _eventsThatWaitingToBeSentAfterLastCheck = [];

    private bool? _enabled;

    public bool Enabled => _enabled ??= dataContainer.GetBool(BiSavedKeys.TestValidatorEnabled, false);

    public void SetActive(bool value)
    {
        _enabled = value;
        dataContainer.SetBool(BiSavedKeys.TestValidatorEnabled, value);
        dataContainer.Save();
    }

    public void RegisterEventReceive(string eventJson)
    {
        if (Enabled && GetId(JObject.Parse(eventJson)) is { } id)
        {
            Count(_receivedEventsIdMap.Value, id);
            Save(BiSavedKeys.TestValidatorReceivedEventsIdMap, _receivedEventsIdMap.Value);
        }
    }

    /// <param name="eventsJsonBatch">As it was sent.</param>
    public void RegisterSuccessfulEventSending(string eventsJsonBatch)
    {
        if (!Enabled)
        {
            return;
        }
        foreach (string id in JArray.Parse(eventsJsonBatch).Select(GetId).OfType<string>())
        {
            Count(_sentEventsIdMap.Value, id);
            if (_eventsThatWaitingToBeSentAfterLastCheck.ContainsKey(id))
            {
                _eventsThatWaitingToBeSentAfterLastCheck[id] = true;
            }
        }
        Save(BiSavedKeys.TestValidatorSentEventsIdMap, _sentEventsIdMap.Value);
    }

    public string GetCurrentValidationInfo()
    {
        if (!Enabled)
        {
            return "Cannot get events validation info: BI events validator is disabled.";
        }
        StringBuilder info = new();
        TellWhatArrivedSinceLastCheck(info);
        int number = 0;
        foreach ((string id, int count) in _receivedEventsIdMap.Value)
        {
            if (count > 1)
            {
                info.Append($"!! Received {count} duplicates for sending: {id}\n");
            }
            else if (!_sentEventsIdMap.Value.ContainsKey(id))
            {
                info.Append($"{++number}. Waits for sending: {id}\n");
                _eventsThatWaitingToBeSentAfterLastCheck.TryAdd(id, false);
            }
        }
        foreach ((string id, int count) in _sentEventsIdMap.Value.Where(static sent => sent.Value > 1))
        {
            info.Append($"!! Has sent to server {count} duplicates: {id}\n");
        }
        return info.Length > 0
            ? $"Events validation info:\n\n{info}"
            : "Events validation info: Currently, all events accepted into BI have been sent to the server.";
    }

    private static string? GetId(JToken record) => (string?)record[BiContainerKeys.System]?[BiInternalKeys.EventId];

    private static void Count(Dictionary<string, int> map, string id) => map[id] = map.GetValueOrDefault(id) + 1;

    private static Dictionary<string, int> Load(IDataContainer dataContainer, string key) =>
        JsonConvert.DeserializeObject<Dictionary<string, int>>(dataContainer.GetString(key, "{}")) ?? [];

    private void Save(string key, Dictionary<string, int> map)
    {
        dataContainer.SetString(key, JsonConvert.SerializeObject(map));
        dataContainer.Save();
    }

    private void TellWhatArrivedSinceLastCheck(StringBuilder info)
    {
        string[] arrived = [.. _eventsThatWaitingToBeSentAfterLastCheck.Where(static waiting => waiting.Value).Select(static waiting => waiting.Key)];
        if (arrived.Length > 0)
        {
            info.Append(
                $"After the last check, {arrived.Length} events were successfully sent from the events waiting to be sent.\n\n");
            Array.ForEach(arrived, id => _eventsThatWaitingToBeSentAfterLastCheck.Remove(id));
        }
    }
}
