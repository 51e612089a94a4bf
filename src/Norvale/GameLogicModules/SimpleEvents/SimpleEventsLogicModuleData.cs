using Norvale.Data;
using Quenmark.DataServices;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.GameLogicModules;

/// <summary>What is remembered of the events: at most one that runs, and one that is over.</summary>
public sealed class SimpleEventsLogicModuleData(IDataService dataService)
{
    public ActivatedSimpleEventData? ActivatedEventData
    {
        get => field ??= LoadEvent(LocalPrefsKeys.SimpleEventsActivatedEventData);
        set => dataService.SetObject(LocalPrefsKeys.SimpleEventsActivatedEventData, field = value);
    }

    public ActivatedSimpleEventData? FinishedEventData
    {
        get => field ??= LoadEvent(LocalPrefsKeys.SimpleEventsFinishedEventData);
        set => dataService.SetObject(LocalPrefsKeys.SimpleEventsFinishedEventData, field = value);
    }

    /// <summary>The running event, otherwise the last one.</summary>
    public ActivatedSimpleEventData? CurrentEventData
    {
        get => ActivatedEventData ?? FinishedEventData;
        set
        {
            if (ActivatedEventData is not null)
            {
                ActivatedEventData = value;
            }
            else
            {
                FinishedEventData = value;
            }
        }
    }

    public SimpleEventsCommonData CommonData
    {
        get => field ??= dataService.GetObject<SimpleEventsCommonData>(LocalPrefsKeys.SimpleEventsCommonData) ?? new();
        set => dataService.SetObject(LocalPrefsKeys.SimpleEventsCommonData, field = value);
    }

    public SimpleEventsNextEventActivationInfo? CurrentNextEventNotificationsActivationInfo
    {
        get => field ??= dataService.GetObject<SimpleEventsNextEventActivationInfo>(LocalPrefsKeys.CurrentNextEventNotificationsActivationInfo);
        set => dataService.SetObject(LocalPrefsKeys.CurrentNextEventNotificationsActivationInfo, field = value);
    }

    /// <summary>Keeps what has changed in it.</summary>
    public void SaveCommonData() => CommonData = CommonData;

    /// <inheritdoc cref="SaveCommonData"/>
    public void SaveCurrentEventData() => CurrentEventData = CurrentEventData;

    /// <summary>An event that this version of the game can no longer show counts as none.</summary>
    private ActivatedSimpleEventData? LoadEvent(string key)
    {
        if (dataService.GetObject<ActivatedSimpleEventData>(key) is not { ActivationInfo: not null, EventInfo.IsComplete: true } data)
        {
            return null;
        }
        data.EventInfo.CollectWebFilesAndStartLoad();
        return data;
    }
}
