/*
 * Decides whether the current level has a tutorial, when it starts and which processor runs it.
 * SetupLevelTutorial starts it at once or through a named timer whose starting date is saved, so
 * the wait goes on across runs of the game. When the timer ends, an open dialog or full-screen
 * tutorial can put the start off until it has closed. ReleaseLevelTutorial undoes the timer, the
 * waiting and the processor.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Timer;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>Some levels teach by themselves, at once or some time after the player first saw them.</summary>
public sealed class LevelTutorialsController
{
    public const string DelayedActivationTimeTimerId = "LevelTutorialControllerDelayedActivation";

    private readonly GameScreenController _gameScreenController;
    private readonly LevelTutorialTimer _delayedActivationTimer;
    private BaseLevelTutorialProcessor? _activatedLevelTutorialProcessor;

    public LevelTutorialsController(GameScreenController gameScreenController)
    {
        _gameScreenController = gameScreenController;
        _delayedActivationTimer = new LevelTutorialTimer(DelayedActivationTimeTimerId, ActivateDelayedLevelTutorial);
    }

    /// <summary>When a delayed tutorial was first set up; the least date means never.</summary>
    private static DateTime LevelStartDate
    {
        get => DataServices.Local.GetDateTime(LocalPrefsKeys.LevelTutorialsLevelStartDate, DateTime.MinValue);
        set => DataServices.Local.SetDateTime(LocalPrefsKeys.LevelTutorialsLevelStartDate, value);
    }

    private static TutorialSystemSettings Settings => GameSettings.Instance.TutorialSystemSettings;

    private LevelInfo Level => _gameScreenController.CrosswordController.LevelInfo;

    /// <summary>Two hands would point at two things.</summary>
    public static bool BringsHandByItself(LevelInfo level) =>
        Settings.TryGetTutorialSettingsForCurrentLevel(level.Type, level.LevelId) is LiteTutorialSettingsComponent;

    public bool AnyLevelTutorialIsActive() => Settings.TryGetTutorialSettingsForCurrentLevel(Level.Type, Level.LevelId) is not null;

    public void SetupLevelTutorial()
    {
        if (!Settings.TryGetCurrentLevelSettings(Level.Type, Level.LevelId, out TutorialLevelInfo? level))
        {
            return;
        }
        if (level.Components.GetComponent<ActivateTutorialAfterDelaySettingsComponent>() is not { } delay)
        {
            ActivateLevelTutorial();
            return;
        }
        DateTime now = Host.Current.Clock.UtcNow;
        // A saved start that lies ahead of the clock is replaced too, or the wait would last
        // longer than the delay.
        if (LevelStartDate == DateTime.MinValue || LevelStartDate > now)
        {
            LevelStartDate = now;
        }
        // With a delay of 10 minutes, a start at 12:00 and the clock at 12:04, the end is 12:10
        // and the timer below gets 6 minutes. From 12:10 on, no wait is left.
        DateTime end = LevelStartDate + delay.DelayTime;
        if (now > end)
        {
            ActivateLevelTutorial();
            return;
        }
        // Only the rest is left: a start that an earlier run remembered would count twice.
        _delayedActivationTimer.Remove();
        TimersController.Instance.TryCleanTimerSaveData(DelayedActivationTimeTimerId);
        _delayedActivationTimer.Play(end - now);
    }

    public void ReleaseLevelTutorial()
    {
        _delayedActivationTimer.Remove();
        // A handler left on the closing events would start a tutorial for a level that has already
        // been released.
        StopWaiting();
        _activatedLevelTutorialProcessor?.Release();
        _activatedLevelTutorialProcessor = null;
    }

    /// <summary>
    /// Has to be called before ReleaseLevelTutorial to reach the processor's own saved data: after
    /// the release the field is null, and only the start date is forgotten.
    /// </summary>
    public void ResetSavedTutorialData()
    {
        _activatedLevelTutorialProcessor?.ResetSavedDataOnLevelComplete();
        LevelStartDate = DateTime.MinValue;
    }

    private void ActivateDelayedLevelTutorial()
    {
        // The words may all have been found while the time ran, and then nothing is left to teach.
        if (_gameScreenController.CrosswordController.IsAllWordsGuessed())
        {
            return;
        }
        // Dialogs are asked about first, so at most one of the two events is subscribed to here.
        if (DialogsManager.Instance.HasActiveDialog())
        {
            DialogsManager.Instance.OnAllDialogsClosed += ActivateLevelTutorial;
        }
        else if (TutorialsController.Instance.HasActiveFullScreenTutorial())
        {
            TutorialsController.Instance.OnAllTutorialViewsClosed += ActivateLevelTutorial;
        }
        else
        {
            ActivateLevelTutorial();
        }
    }

    private void StopWaiting()
    {
        DialogsManager.Instance.OnAllDialogsClosed -= ActivateLevelTutorial;
        TutorialsController.Instance.OnAllTutorialViewsClosed -= ActivateLevelTutorial;
    }

    private void ActivateLevelTutorial()
    {
        // Makes the start happen once: without this, each later closing of dialogs or tutorials
        // would start it again. Removing a handler that was not added does no harm.
        StopWaiting();
        _gameScreenController.AlphabetController.UnselectWord();
        // The type of the settings chooses the processor. Without settings of a known type the
        // field becomes null, and the calls on it are skipped.
        _activatedLevelTutorialProcessor = Settings.TryGetTutorialSettingsForCurrentLevel(Level.Type, Level.LevelId) switch
        {
            HardTutorialSettingsComponent => new HardLevelTutorialProcessor(_gameScreenController),
            NormalTutorialSettingsComponent normal => new NormalLevelTutorialProcessor(_gameScreenController, normal),
            LiteTutorialSettingsComponent lite => new LiteLevelTutorialProcessor(_gameScreenController, lite),
            _ => null,
        };
        _activatedLevelTutorialProcessor?.Activate();
    }
}
