/*
 * Keeps one saved flag that says whether the player needs the hand, and shows the hand only while
 * it is set. Too many wrong words or the end of the countdown set the flag; a correct word clears
 * it and starts the countdown again. Because the flag is saved, a level entered again can show the
 * hand at once. Activate and Release must come in pairs, since they add and remove the same three
 * handlers.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;

namespace Norvale.Screens;

/// <summary>Lets the player try alone. The hand comes after some wrong words, or after a time without a right one.</summary>
public sealed class LiteLevelTutorialProcessor : BaseLevelTutorialProcessor
{
    public const string CorrectWordNotFoundForSpecificTimeTimerId = "LiteLevelTutorialShowHintTimer";

    private readonly LiteTutorialSettingsComponent _tutorialSettings;
    private readonly LevelTutorialTimer _correctWordNotFoundTimer;
    private int _wrongWordsCounter;
    /// <summary>
    /// Lives as long as this object, so the hand is tracked once per activated tutorial, however
    /// often it is shown.
    /// </summary>
    private bool _pointerAnalyticsEventTracked;
    /// <summary>
    /// Stops RestartTimer when the opening dialog closes only after the tutorial was released.
    /// </summary>
    private bool _isReleased;

    public LiteLevelTutorialProcessor(GameScreenController gameScreenController, LiteTutorialSettingsComponent tutorialSettings) : base(gameScreenController)
    {
        _tutorialSettings = tutorialSettings;
        _correctWordNotFoundTimer = new LevelTutorialTimer(CorrectWordNotFoundForSpecificTimeTimerId, () =>
        {
            // Set first, because TryShowHand returns at once while the flag is false.
            NeedShowAlphabetTutorial = true;
            TryShowHand();
        });
    }

    private static bool NeedShowAlphabetTutorial
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.LiteLevelTutorialNeedShowAlphabetTutorial, false);
        set => DataServices.Local.SetBool(LocalPrefsKeys.LiteLevelTutorialNeedShowAlphabetTutorial, value);
    }

    private static bool TutorialTextAtStartIsShowed
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.LiteLevelTutorialTutorialTextAtStartIsShowed, false);
        set => DataServices.Local.SetBool(LocalPrefsKeys.LiteLevelTutorialTutorialTextAtStartIsShowed, value);
    }

    public override void Activate()
    {
        // There are three ways to begin. With a text still to be shown, the countdown waits for
        // its dialog to close; with none to show, it starts now; and if the flag is already set,
        // it is not needed, as the hand comes at the end of this method.
        if (_tutorialSettings.ShowTutorialTextAtStart && !TutorialTextAtStartIsShowed)
        {
            if (DialogsManager.Instance.ShowLiteLevelTutorialDialog(GameScreenController) is { } dialog)
            {
                dialog.OnClose += _ => RestartTimer();
            }
            TutorialTextAtStartIsShowed = true;
        }
        else if (!NeedShowAlphabetTutorial)
        {
            RestartTimer();
        }
        GameScreenController.OnWordSelectedCallback += OnWordSelected;
        GameScreenController.OnShuffleAlphabet += TryShowHand;
        GameScreenController.CrosswordController.OnCrosswordWordGuessed += OnWordGuessed;
        TryShowHand();
    }

    public override void ResetSavedDataOnLevelComplete() => NeedShowAlphabetTutorial = TutorialTextAtStartIsShowed = false;

    public override void Release()
    {
        _isReleased = true;
        _correctWordNotFoundTimer.Remove();
        GameScreenController.OnWordSelectedCallback -= OnWordSelected;
        GameScreenController.OnShuffleAlphabet -= TryShowHand;
        GameScreenController.CrosswordController.OnCrosswordWordGuessed -= OnWordGuessed;
    }

    private void RestartTimer()
    {
        // The old countdown goes in any case, even when no new one follows.
        _correctWordNotFoundTimer.Remove();
        // A time of zero turns this trigger off, and only wrong words can then bring the hand.
        if (!_isReleased && _tutorialSettings.TimeToShowAlphabetTutorialIfCorrectWordNotFound != TimeSpan.Zero)
        {
            _correctWordNotFoundTimer.Play(_tutorialSettings.TimeToShowAlphabetTutorialIfCorrectWordNotFound);
        }
    }

    private void OnWordSelected(string word, SelectWordResult result)
    {
        // Results other than Correct and Wrong leave the count alone. With a limit of 3, two wrong
        // words, one such other result and another wrong word reach it, while a correct word in
        // between starts again from 0.
        _wrongWordsCounter = result switch
        {
            SelectWordResult.Correct => 0,
            SelectWordResult.Wrong => _wrongWordsCounter + 1,
            _ => _wrongWordsCounter,
        };
        // A limit of 0 is met by any result, even a correct one, so the clearing below has to come
        // after this.
        if (_wrongWordsCounter >= _tutorialSettings.MistakesCountToShowAlphabetTutorial)
        {
            NeedShowAlphabetTutorial = true;
            _correctWordNotFoundTimer.Remove();
        }
        if (result == SelectWordResult.Correct)
        {
            NeedShowAlphabetTutorial = false;
            RestartTimer();
        }
        TryShowHand();
    }

    /// <summary>A hint may have found the word that the hand shows: it goes on to the next, or away.</summary>
    private void OnWordGuessed()
    {
        // Only moves a hand that is already out. A word found without being traced changes neither
        // the count of wrong words nor the countdown.
        if (GameScreenController.AlphabetController.TutorialCursor.Active)
        {
            TryShowHand();
        }
    }

    private void TryShowHand()
    {
        if (!NeedShowAlphabetTutorial)
        {
            return;
        }
        GameScreenController.ShowAlphabetTutorialForFirstUnguessedWord(withTrail: true, darkTrail: true);
        if (!_pointerAnalyticsEventTracked)
        {
            _pointerAnalyticsEventTracked = true;
            AnalyticsController.Instance.TrackGlobalTutorialStep("lite_tutor_pointer_show");
            AnalyticsController.Instance.TrackTutorialBi("show", "lite_tutor_pointer");
        }
    }
}
