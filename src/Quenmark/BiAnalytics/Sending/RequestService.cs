using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Records;
using Quenmark.BiAnalytics.SavedData;
using Quenmark.BiAnalytics.Storage;
using Quenmark.BiAnalytics.Validation;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>Takes events in the frame loop, where their records are made. Everything after that is done by other threads.</summary>
internal sealed class RequestService
{
    private const string ModuleRootFolderName = "BI";

    private readonly Background _background = Host.Current.Background;
    private readonly ConcurrentQueue<string> _newEvents = new();
    private readonly FinalEventFormHandler _eventHandler;
    private readonly EventsReceiveAndSendValidator _eventsTestValidator;
    private readonly IInternalLogger _internalLogger;
    private readonly RequestEventsQueueProvider _requestEventsQueueProvider;
    private readonly RequestEventsSendingOrganizer _eventsSendingOrganizer;

    public RequestService(
        IDataContainer dataContainer,
        BiSettings settings,
        FinalEventFormHandler finalEventFormHandler,
        EventsReceiveAndSendValidator eventsTestValidator,
        IInternalLogger internalLogger)
    {
        (_eventHandler, _eventsTestValidator, _internalLogger) = (finalEventFormHandler, eventsTestValidator, internalLogger);
        Host host = Host.Current;
        string root = Path.Combine(host.PersistentFolder, ModuleRootFolderName);
        string events = Path.Combine(root, "Events");
        StringsBucketsStreamFileProviderBackuped files =
            new(events, Path.Combine(root, "Temp"), Path.Combine(root, "EventsBackups"), internalLogger);
        _requestEventsQueueProvider = new RequestEventsQueueProvider(settings, new RequestEventsQueueStorage(settings, files, events));
        _eventsSendingOrganizer = new RequestEventsSendingOrganizer(
            settings,
            _requestEventsQueueProvider,
            new RequestEventsBatchFactory(dataContainer, settings, _requestEventsQueueProvider),
            new RequestAdapter(settings, internalLogger).SendEventsBatch,
            batch => host.Post(() => eventsTestValidator.RegisterSuccessfulEventSending(batch)),
            internalLogger);
    }

    public void Initialize() => _background.Post(() =>
    {
        _requestEventsQueueProvider.Initialize();
        _eventsSendingOrganizer.Initialize();
    });

    public void SendEvent(string eventName, Dictionary<string, object?>? eventData)
    {
        string record = HandleEventAndGetJson(eventName, eventData);
        _internalLogger.Log(LogTag.Event, $"Adding event '{eventName}' to queue for sending");
        AddEventToQueueForSending(record);
    }

    /// <param name="eventJson">A whole record. An empty one is ignored.</param>
    public void AddEventToQueueForSending(string eventJson)
    {
        if (eventJson.Length == 0)
        {
            return;
        }
        _newEvents.Enqueue(eventJson);
        _background.Post(AddNewEvents);
        _eventsTestValidator.RegisterEventReceive(eventJson);
    }

    public string HandleEventAndGetJson(string eventName, Dictionary<string, object?>? eventData) =>
        _eventHandler.ConvertToFinalEventForm(eventName, eventData);

    /// <summary>All that have come while the disk was busy with the last ones.</summary>
    private void AddNewEvents()
    {
        List<string> events = [];
        while (_newEvents.TryDequeue(out string? eventJson))
        {
            _internalLogger.Log(LogTag.Event, $"Adding to queue event data:\n{PersonalData.Hide(eventJson)}");
            events.Add(eventJson);
        }
        if (events.Count > 0)
        {
            _requestEventsQueueProvider.AddEvents(CollectionsMarshal.AsSpan(events));
        }
    }
}
