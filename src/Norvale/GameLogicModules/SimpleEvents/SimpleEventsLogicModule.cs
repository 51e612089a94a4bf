using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Time;
using Norvale.Services.Timer;

namespace Norvale.GameLogicModules;

/// <summary>
/// Events that run for some days: the player catches things, finds words or completes levels, and earns ten rewards one
/// after the other.
/// </summary>
public sealed class SimpleEventsLogicModule : IGameLogicModule
{
    private SimpleEventsImplementationInfoProvider _implementations = null!;
    private SimpleEventsActivityManager _activityManager = null!;
    private SimpleEventsUiProvider _uiProvider = null!;
    private SimpleEventsUiDataHandler _uiDataHandler = null!;
    private SimpleEventsRewardsHandler _rewardsHandler = null!;

    /// <summary>An event has begun, or goes on after an interruption.</summary>
    public event Action? OnEventActivated;

    /// <summary>No event runs; also when the time until the next one has changed.</summary>
    public event Action? OnEventFinished;

    public event Action? OnRewardsHandled;

    /// <summary>The rewards are paid: views of the event may show them.</summary>
    public event Action? OnRewardsHandledUiListenersUpdate;

    public SimpleEventsLogicModulePublicInfo Info { get; private set; } = null!;

    /// <summary>The button of the event, where it is on the screen now.</summary>
    public SimpleEventsMainMenuButtonEntryIconView? ButtonEntryIconView { get; private set; }

    public ITimer? ActiveEventTimer => _activityManager.ActiveEventTimer;

    public ITimer? NextEventWaitingTimer => _activityManager.NextEventWaitingTimer;

    public SimpleEventsCrosswordsMechanicsProgressMediator GetCrosswordsMechanicsProgressMediator { get; } = new();

    public Task Initialize()
    {
        SimpleEventsSettings settings = GameSettings.Instance.SimpleEventsSettings;
        _implementations = new();
        SimpleEventsLogicModuleData data = new(DataServices.Local);
        SimpleEventsCalendar calendar = new(settings, data, TimeManager.Instance, GameLevelData.Current);
        SimpleEventsRewardsProgressHandler progressHandler = new(data, _implementations, GetCrosswordsMechanicsProgressMediator, this);
        _rewardsHandler = new(data, _implementations);
        Info = new(settings, data, new SimpleEventsActivityChecker(data, calendar), _rewardsHandler);
        _activityManager = new(
            settings,
            data,
            calendar,
            Info,
            TimersController.Instance,
            progressHandler,
            () => OnEventActivated?.Invoke(),
            () => OnEventFinished?.Invoke(),
            this);
        _uiProvider = new(Info, new(), _implementations);
        _uiDataHandler = new(data);
        AnalyticsController.Instance.ActiveEvent = () => Info.IsEventActive ? GetActiveEventBiInfo() : null;
        return Task.CompletedTask;
    }

    public Task FinalInitialize()
    {
        _activityManager.Initialize();
        return Task.CompletedTask;
    }

    /// <param name="openSource">For analytics.</param>
    /// <param name="data">Null for the current event.</param>
    public BaseDialogController? ShowEventRewardsDialog(string openSource, ActivatedSimpleEventData? data)
    {
        if ((data ?? Info.CurrentEventData) is not { } shown)
        {
            return null;
        }
        AnalyticsHelper.Events.TrackSimpleEventDialogShow(GetEventBiInfo(shown).GetEventTaskName(), openSource);
        return _uiProvider.ShowActiveEventRewardsDialog(shown);
    }

    /// <inheritdoc cref="SimpleEventsUiProvider.ShowActiveEventTutorialDialog"/>
    public BaseDialogController? ShowEventTutorialDialog(ActivatedSimpleEventData? data) => _uiProvider.ShowActiveEventTutorialDialog(data);

    /// <summary>Pays what was reached.</summary>
    /// <param name="data">The event that runs, or the one that is over.</param>
    /// <param name="uiListenersDelay">Seconds until the views of the event follow.</param>
    /// <returns>The places of the paid steps in the chain.</returns>
    public List<int> HandleAccumulatedProgress(ActivatedSimpleEventData data, float uiListenersDelay)
    {
        List<int> paid = _rewardsHandler.HandleAccumulatedProgress(data);
        _activityManager.OnRewardsHandle();
        OnRewardsHandled?.Invoke();
        if (uiListenersDelay > 0)
        {
            Tween.DelayedCall(uiListenersDelay, () => OnRewardsHandledUiListenersUpdate?.Invoke(), ignoresTimeScale: true);
        }
        else
        {
            OnRewardsHandledUiListenersUpdate?.Invoke();
        }
        return paid;
    }

    /// <summary>For an event that nobody will open again.</summary>
    internal void PayWithoutDialog(ActivatedSimpleEventData data)
    {
        if (_rewardsHandler.HandleAccumulatedProgress(data).Count > 0)
        {
            PlayerInventory.Instance.CloudPlayerData.Coins.UpdateCoinsViews();
            PlayerInventory.Instance.CloudPlayerData.Miles.UpdateMilesViews();
        }
    }

    public void SaveNewAccumulatedProgressUiValueForButton() => _uiDataHandler.SaveCurrentProgressAmountOfAccumulatedRewardForButton();

    public void SaveNewAccumulatedProgressUiValueForDialog() => _uiDataHandler.SaveCurrentProgressAmountOfAccumulatedRewardForDialog();

    public void MarkThatTutorialAnimationShowed(ActivatedSimpleEventData data) => _uiDataHandler.MarkThatTutorialAnimationShowed(data);

    public string GetEventTaskTypeBiAnalyticsSourceName(ActivatedSimpleEventData data) => _rewardsHandler.GetEventTaskTypeBiAnalyticsSourceName(data);

    public ISimpleEventBiInfo? GetActiveEventBiInfo() => Info.ActivatedEvenData is { } data ? GetEventBiInfo(data) : null;

    public ISimpleEventBiInfo GetEventBiInfo(ActivatedSimpleEventData data) =>
        _implementations.GetBiInfoMap[data.EventInfo.GetEventTaskComponent().GetType()];

    public void RegisterEventButtonEntryIconView(SimpleEventsMainMenuButtonEntryIconView view) => ButtonEntryIconView = view;

    /// <summary>Another event may already have taken its place.</summary>
    public void UnregisterEventButtonEntryIconView(SimpleEventsMainMenuButtonEntryIconView view)
    {
        if (ButtonEntryIconView == view)
        {
            ButtonEntryIconView = null;
        }
    }
}
