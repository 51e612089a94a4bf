/*
 * Judges each traced word and plays out the consequences: sounds, messages, bonus words, analytics
 * and the callback to listeners. OnWordSelected drives the path: CheckSelectedWord gives the
 * verdict, then the processors, Answer, analytics and OnWordSelectedCallback receive it in that
 * order. A bonus word also starts a countdown in _secondsToSuitcaseNews, which ShowSuitcaseNews
 * runs down once the player rests. The remaining methods pass hint and crossing-word counts to the
 * processors, shuffle the letters and open the dictionary from a found cell.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Tutorials;
using QuenMark.Utils;

namespace Norvale.Screens;

// What becomes of a traced word.
public sealed partial class GameScreenController
{
    private const float NoWordHideDelay = 1.5f, BonusButtonFadeTime = 0.5f;

    /// <summary>The suitcase opens a little before the last letter is there.</summary>
    private const float PulseLead = 0.4f;

    /// <summary>Between two words, a fluent player rests for less.</summary>
    private const float RestBeforeSuitcaseNews = 0.5f;

    /// <summary>
    /// Holds the last wrong word in lower case, and the count says how often it came in a row. The
    /// two are set and cleared together.
    /// </summary>
    private string _lastTriedWord = "";
    private int _lastTriedWordCount;

    /// <summary>Null when the suitcase has no news.</summary>
    private float? _secondsToSuitcaseNews;

    public SelectWordResult OnWordSelected(CurrentWordController currentWord)
    {
        // Read before the judging, which releases the letters or sends them off, so that the later
        // steps all work with the same text.
        string word = currentWord.SelectedWord;
        SelectWordResult result = CheckSelectedWord(currentWord);
        _gameProcessors.ForEach(processor => processor.OnWordSelected(word, result));
        Answer(word, result);
        AnalyticsController.Instance.TrackSelectWord(CrosswordController, word, result);
        AnalyticsController.Instance.TrackBiEventWordSelected(CrosswordController, word, result);
        CallEventOnWordSelectedCallback(word, result);
        return result;
    }

    /// <summary>
    /// The first match wins: already found, then a crossword word, then a bonus word, and wrong
    /// only when none fits. The order keeps a repeated word from being judged as a new one.
    /// </summary>
    public SelectWordResult CheckSelectedWord(CurrentWordController currentWord)
    {
        string word = currentWord.SelectedWord.ToLowerInvariant();
        if (CrosswordController.IsWordAlreadyFound(word))
        {
            currentWord.ReleaseCharacters(SelectWordResult.AlreadyFound);
            // When the crossword has no such word to show, the suitcase pulses in its place,
            // without sound.
            if (!CrosswordController.ShowAlreadyFoundedWord(word))
            {
                _view.BonusWordsView.PlayPulseAnimation(withSound: false);
            }
            CrosswordController.OnWordAlreadyFound();
            return SelectWordResult.AlreadyFound;
        }
        // This call tests the word and, when it returns true, ends the judging. Unlike the
        // repeated and wrong cases, no letters are released here.
        if (CrosswordController.OnWordSelected(currentWord))
        {
            return SelectWordResult.Correct;
        }
        if (IsBonusWord(word))
        {
            CollectBonusWord(currentWord, word);
            return SelectWordResult.BonusWord;
        }
        CrosswordController.OnWrongWordFound(word);
        // A wrong trace shorter than the bonus minimum does not cost the player the perfect level.
        if (word.Length >= Consts.MinBonusWordLength)
        {
            GameLevelData.Current.IsLevelCompletedPerfectly = false;
        }
        currentWord.ReleaseCharacters(SelectWordResult.Wrong);
        return SelectWordResult.Wrong;
    }

    /// <summary>
    /// The suitcase explains itself, or opens when it is full, but never in the middle of anything else. Whoever leaves or wins
    /// first gets it with the next bonus word.
    /// </summary>
    private void ShowSuitcaseNews(float seconds)
    {
        if (_secondsToSuitcaseNews is null)
        {
            return;
        }
        if (!_screenOpened || CrosswordController.IsAllWordsGuessed())
        {
            _secondsToSuitcaseNews = null;
            return;
        }
        // Anything going on puts the wait back to the full half second, so only unbroken rest
        // counts down. With calls of 0.2 seconds the value goes 0.5, 0.3, 0.1 and then below zero,
        // and the third idle call goes on to the news.
        bool isBusy = Host.Current.Pointer.IsHeld
            || CurrentWordController.Characters.Count > 0
            || GameScreenLocker.IsScreenLocked
            || DialogsManager.Instance.HasActiveDialog()
            || TutorialsController.Instance.HasActiveTutorial;
        _secondsToSuitcaseNews = isBusy ? RestBeforeSuitcaseNews : _secondsToSuitcaseNews - seconds;
        if (_secondsToSuitcaseNews > 0)
        {
            return;
        }
        // Cleared before the calls below, so that the following frames return early until another
        // bonus word sets it again.
        _secondsToSuitcaseNews = null;
        TutorialsController.Instance.SetEvent(TutorialType.BonusWordsButton);
        TutorialsController.Instance.SetDelayShow(0);
        GameLogicModules.BonusWords.TryAutoOpenBonusWordsDialog();
    }

    public void CallEventOnWordSelectedCallback(string word, SelectWordResult result) => OnWordSelectedCallback?.Invoke(word, result);

    /// <summary>Crossing words were completed too.</summary>
    public void OnDependentWordsAccepted(int count) => _gameProcessors.ForEach(processor => processor.OnDependentWordsAccepted(count));

    public void OnWordsAcceptedFromHint(int count) => _gameProcessors.ForEach(processor => processor.OnWordsAcceptedFromHint(count));

    /// <summary>
    /// The dictionary is asked last, only for a word that is long enough while the module accepts
    /// bonus words. Expects the word in lower case, as CheckSelectedWord passes it.
    /// </summary>
    private bool IsBonusWord(string word) =>
        GameLogicModules.BonusWords.CanAcceptBonusWord
        && word.Length >= GameSettings.Instance.BonusWordsSettings.MinimumWordLengthToAcceptBonusWord
        && LevelInfo.IsWordInDictionary(word);

    /// <summary>
    /// Tells the crossword and the task first, then shows the flight. The analytics count at the
    /// end is read after UpTaskProgress, so it comes from the updated task.
    /// </summary>
    private void CollectBonusWord(CurrentWordController currentWord, string word)
    {
        BonusWordsLogicModule bonusWords = GameLogicModules.BonusWords;
        CrosswordController.OnBonusWordFound(word);
        bonusWords.UpTaskProgress();
        // A hidden suitcase is switched on at zero alpha and faded in, so that the word has a
        // visible place to fly to.
        if (!_view.BonusWordsView.Active)
        {
            (_view.BonusWordsView.Active, _view.BonusWordsView.Alpha) = (true, 0);
            _view.BonusWordsView.FadeTo(1, BonusButtonFadeTime);
        }
        // The callback starts the countdown of ShowSuitcaseNews. A further bonus word sets it back
        // to the full rest.
        Tween flight = currentWord.CollectBonusWord(_view.BonusWordsView.CollectBonusWordsTargetRect, () => _secondsToSuitcaseNews = RestBeforeSuitcaseNews);
        // The pulse is timed from the flight's own length: a flight of 1 second pulses after 0.6
        // seconds.
        Tween.DelayedCall(flight.Duration - PulseLead, () => _view.BonusWordsView.PlayPulseAnimation(withSound: true));
        AnalyticsController.Instance.SetBonusWordsCount(bonusWords.CurrentTask.CurrentWordsCollectedCount);
    }

    /// <summary>
    /// Only a wrong word reaches RememberWrongWord. Each other verdict breaks the run of equal
    /// wrong words, even a word that was already found.
    /// </summary>
    private void Answer(string word, SelectWordResult result)
    {
        if (result == SelectWordResult.Wrong)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.WordFailed);
            RememberWrongWord(word.ToLowerInvariant());
            return;
        }
        (_lastTriedWord, _lastTriedWordCount) = ("", 0);
        // Correct and bonus words share one sound. Only the bonus word is added to the player's
        // dictionary here.
        AudioController.Instance.PlayAudioAction(
            result == SelectWordResult.AlreadyFound ? AudioActionType.WordAlreadyFound : AudioActionType.WordSuccessFly);
        if (result == SelectWordResult.BonusWord)
        {
            Inventory.LocalPlayerData.GameProgress.WordDictionary.AddWordToGameDictionary(word, bonusWord: true);
        }
    }

    /// <summary>Trying the same again brings a message that it is no word.</summary>
    private void RememberWrongWord(string word)
    {
        // A different word starts again at 1. The message needs one try more than the limit: with
        // a limit of 2, the third equal try in a row passes it. The run is then cleared whether or
        // not a message appears, so the next one needs as many tries again.
        _lastTriedWordCount = word == _lastTriedWord ? _lastTriedWordCount + 1 : 1;
        _lastTriedWord = word;
        if (_lastTriedWordCount <= Consts.MaxTryWrongWordCount)
        {
            return;
        }
        (_lastTriedWord, _lastTriedWordCount) = ("", 0);
        // Too short to count, or too early: a word all the same.
        if (word.Length >= Consts.MinBonusWordLength && !LevelInfo.IsWordInDictionary(word))
        {
            string text = Localization.Instance.Controller.GetFormatted(LocalizationKeys.GameScreenNoWordKey, word.ToUpperInvariant());
            DialogsManager.Instance.ShowNotification(text, NoWordHideDelay);
        }
    }

    /// <summary>A hand on the wheel shows the word.</summary>
    public void ShowAlphabetTutorialForFirstUnguessedWord(bool withTrail, bool darkTrail) =>
        AlphabetController.ShowTutorial(CrosswordController.GetFirstUnguessedWord(), withTrail, darkTrail);

    private void PlayWordSound()
    {
        // The combo sound goes first and reports whether it played. The plain finish sound fills
        // in when it did not.
        if (!AlphabetController.ComboController.TryPlayComboAudio())
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.WordSuccessFinish);
        }
    }

    private void ShuffleAlphabet()
    {
        // Stays off until the shuffle calls back, so the button cannot start a second shuffle
        // during the first. OnShuffleAlphabet waits for that callback as well, while the sounds,
        // processors and analytics below do not.
        _view.ShuffleButton.IsInteractable = false;
        AlphabetController.ShuffleCharacters(() =>
        {
            _view.ShuffleButton.IsInteractable = true;
            OnShuffleAlphabet?.Invoke();
        });
        AudioController.Instance.PlayAudioAction(AudioActionType.Shuffle);
        AudioController.Instance.PlayAudioAction(AudioActionType.ShuffleClick);
        _gameProcessors.ForEach(static processor => processor.OnShuffleAlphabet());
        // Raised before the event is tracked, so that whatever reads the count during tracking
        // includes this shuffle.
        AnalyticsController.ShuffleUsedCountAtLevel++;
        AnalyticsController.Instance.TrackUseShuffleEvent(CrosswordController);
    }

    private void OnCrosswordCellClicked(CrosswordCharacterController cell)
    {
        // A click counts only on a found cell during normal play. While the screen is locked the
        // same cell may be a target for a hint, so the dictionary stays shut.
        if (State == GameState.Default && !GameScreenLocker.IsScreenLocked && CrosswordController.IsFound(cell))
        {
            DialogsManager.Instance.ShowDictionaryDialog();
        }
    }
}
