/*
 * Counts the points of a running event while a level is played and hands them to the event when
 * that level is completed. Initialize fills the mediator map, so it must run before
 * StartCollectingEventProgress, which looks up the mediator for the event's task there. Steps from
 * that mediator and from the crosswords mediator become level points, saved at once.
 * OnLevelCompleted then transfers them to the main progress and checks the tutorial and the reward
 * steps against the new total.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;

namespace Norvale.GameLogicModules;

/// <summary>Turns steps into points. Those of a level belong to the event once the level is completed.</summary>
public sealed class SimpleEventsRewardsProgressHandler(
    SimpleEventsLogicModuleData moduleData,
    SimpleEventsImplementationInfoProvider implementationInfoProvider,
    SimpleEventsCrosswordsMechanicsProgressMediator crosswordsMechanicsMediator,
    SimpleEventsLogicModule logicModule)
{
    private IReadOnlyDictionary<Type, ISimpleEventsProgressMediator> _mediators = new Dictionary<Type, ISimpleEventsProgressMediator>();
    private ISimpleEventsProgressMediator? _currentMediator;

    /// <summary>The player has earned every reward.</summary>
    public event Action? OnLastRewardUnlock;

    public void Initialize()
    {
        _mediators = implementationInfoProvider.GetProgressMediatorsMap;
        GameLevelData.Current.OnLevelCompleted += OnLevelCompleted;
    }

    /// <summary>
    /// Needs an activated event and a mediator registered for the exact runtime type of its task;
    /// otherwise it throws.
    /// </summary>
    public void StartCollectingEventProgress()
    {
        // Stopping first keeps a repeated start from subscribing to the crosswords mediator twice,
        // which would count its steps double.
        StopCollectingEventProgress();
        ISimpleEventsEventTaskComponent task = moduleData.ActivatedEventData!.EventInfo.GetEventTaskComponent();
        int pointsPerStep = task.GetPointsPerEventProgressStep();
        _currentMediator = _mediators[task.GetType()];
        _currentMediator.OnProgressStepsMade += IncreaseEventProgress;
        crosswordsMechanicsMediator.OnProgressStepsMade += IncreaseEventProgress;
        _currentMediator.StartCollectingProgress();

        // The points per step are captured at the start: 3 steps at 5 points add 15. The "this."
        // is needed to reach the method, since the local function hides its name.
        void IncreaseEventProgress(LevelInfo.LevelType levelType, int steps) => this.IncreaseEventProgress(levelType, steps, steps * pointsPerStep);
    }

    public void StopCollectingEventProgress()
    {
        _currentMediator?.StopCollectingProgress();
        _currentMediator = null;
        crosswordsMechanicsMediator.ClearProgressListeners();
    }

    private void IncreaseEventProgress(LevelInfo.LevelType levelType, int steps, int points)
    {
        moduleData.ActivatedEventData!.ProgressData.IncreaseLevelProgress(levelType, points);
        moduleData.SaveCurrentEventData();
        AnalyticsController analytics = AnalyticsController.Instance;
        analytics.SetSimpleEventsCompletedProgressStepsOnLevel(levelType, analytics.GetSimpleEventsCompletedProgressStepsOnLevel(levelType) + steps);
    }

    private void OnLevelCompleted(LevelInfo.LevelType levelType)
    {
        // With the module off or no activated event, the level's points are not transferred.
        if (!logicModule.Info.IsEnabled || moduleData.ActivatedEventData is not { } data)
        {
            return;
        }
        // Goes first because both checks below read AccumulatedProgress.
        data.ProgressData.TryTransferLevelProgressPointsToMainProgress(levelType);
        moduleData.SaveCurrentEventData();
        HandleTutorialCompleteStatus(data);
        TryTrackAnalyticProgress(data);
    }

    private void HandleTutorialCompleteStatus(ActivatedSimpleEventData data)
    {
        SimpleEventsCommonData common = moduleData.CommonData;
        // The stored id makes this happen once per TaskId. First() needs at least one step.
        if (!common.EventsIdOfCompletedFirstRewardUnlockTutorial.Contains(data.TaskId)
            && data.ProgressData.AccumulatedProgress >= data.Steps.First().To)
        {
            common.EventsIdOfCompletedFirstRewardUnlockTutorial.Add(data.TaskId);
            moduleData.SaveCommonData();
        }
    }

    /// <summary>Reports each step once, when its points are there.</summary>
    private void TryTrackAnalyticProgress(ActivatedSimpleEventData data)
    {
        string name = logicModule.GetEventBiInfo(data).GetEventTaskName();
        SimpleEventsCommonData common = moduleData.CommonData;
        int eventNumber = common.EventActivationsCountMap.GetValueOrDefault(data.TaskId);
        // Whole minutes, cut off rather than rounded: 90.7 gives 90. Without a timer it is 0.
        int minutesLeft = (int)(logicModule.ActiveEventTimer?.TotalTime.TotalMinutes ?? 0);
        int number = 0;
        foreach ((SimpleEventsRewardChainElement step, _, int to) in data.Steps)
        {
            // Raised before the skip, so that steps already sent still count towards the position.
            number++;
            if (step.IsAnalyticProgressSent)
            {
                continue;
            }
            // Relies on rising ends: with ends 10, 25 and 45 and 30 points, steps 1 and 2 are
            // reported and the loop stops at 3.
            if (data.ProgressData.AccumulatedProgress < to)
            {
                break;
            }
            AnalyticsHelper.Events.TrackSimpleEventElementProgress(name, number, eventNumber, minutesLeft, common.EventActivationsTotalCount);
            step.IsAnalyticProgressSent = true;
            // The last step of the chain also ends the event. The flag set above keeps this from
            // repeating on the next level.
            if (number == data.EventInfo.RewardsChain.Count)
            {
                AnalyticsHelper.Events.TrackBiSimpleEventFinish(name, eventNumber, number, "completed");
                OnLastRewardUnlock?.Invoke();
            }
        }
        moduleData.SaveCurrentEventData();
    }
}
