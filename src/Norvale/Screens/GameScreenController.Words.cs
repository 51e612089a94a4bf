/*
 * Judges a traced word and lets the rest of the game react. OnWordSelected has CheckSelectedWord
 * decide, then tells the processors, answers with sound and bookkeeping, reports to analytics and
 * raises the callback last. Repeated wrong words are counted between calls, so that a stubborn
 * player gets a notification. Shuffling the letters and tapping a crossword cell are handled here
 * too.
 */
using System.Globalization;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Screens;

// What becomes of a traced word.
public sealed partial class GameScreenController
{
    private const float NoWordHideDelay = 1.5f;

    /// <summary>
    /// The last wrong word in lower case and how often it came in a row; another result than Wrong,
    /// or the notification, resets both.
    /// </summary>
    private string _lastTriedWord = "";
    private int _lastTriedWordCount;

    public SelectWordResult OnWordSelected(CurrentWordController currentWord)
    {
        // Read before the check, because the check can release the characters of currentWord.
        string word = currentWord.SelectedWord;
        SelectWordResult result = CheckSelectedWord(currentWord);
        _gameProcessors.ForEach(processor => processor.OnWordSelected(word, result));
        Answer(word, result);
        AnalyticsController.Instance.TrackSelectWord(
            LevelInfo.Type, LevelInfo.CorrectId, word, result, Locale, CrosswordController.Mechanics, CrosswordController, LevelInfo);
        CallEventOnWordSelectedCallback(word, result);
        return result;
    }

    /// <summary>
    /// More than a test: it releases characters, starts the crossword's reactions and can cost the
    /// level its perfect mark. Found words are sorted out first, so the crossword is only offered
    /// words that are new. The characters are released here for AlreadyFound and Wrong, but not for
    /// Correct.
    /// </summary>
    public SelectWordResult CheckSelectedWord(CurrentWordController currentWord)
    {
        string word = currentWord.SelectedWord.ToLowerInvariant();
        if (CrosswordController.IsWordAlreadyFound(word))
        {
            currentWord.ReleaseCharacters(SelectWordResult.AlreadyFound);
            CrosswordController.ShowAlreadyFoundedWord(word);
            CrosswordController.OnWordAlreadyFound();
            return SelectWordResult.AlreadyFound;
        }
        if (CrosswordController.OnWordSelected(currentWord))
        {
            return SelectWordResult.Correct;
        }
        CrosswordController.OnWrongWordFound(word);
        // Shorter wrong traces leave the perfect mark alone.
        if (word.Length >= Consts.MinBonusWordLength)
        {
            Progress.IsLevelCompletedPerfectly = false;
        }
        currentWord.ReleaseCharacters(SelectWordResult.Wrong);
        return SelectWordResult.Wrong;
    }

    public void CallEventOnWordSelectedCallback(string word, SelectWordResult result) => OnWordSelectedCallback?.Invoke(word, result);

    /// <summary>Crossing words were completed too.</summary>
    public void OnDependentWordsAccepted(int count) => _gameProcessors.ForEach(processor => processor.OnDependentWordsAccepted(count));

    public void OnWordsAcceptedFromHint(int count) => _gameProcessors.ForEach(processor => processor.OnWordsAcceptedFromHint(count));

    private void Answer(string word, SelectWordResult result)
    {
        // Leaves early, since the reset below would wipe the count of wrong tries.
        if (result == SelectWordResult.Wrong)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.WordFailed);
            RememberWrongWord(word.ToLowerInvariant());
            return;
        }
        (_lastTriedWord, _lastTriedWordCount) = ("", 0);
        AudioController.Instance.PlayAudioAction(
            result == SelectWordResult.AlreadyFound ? AudioActionType.WordAlreadyFound : AudioActionType.WordSuccessFly);
        if (result == SelectWordResult.BonusWord)
        {
            Inventory.LocalPlayerData.GameProgress.WordDictionary.AddWordToGameDictionary(word, bonusWord: true);
        }
    }

    /// <summary>Who tries the same again is told that it is no word.</summary>
    private void RememberWrongWord(string word)
    {
        // The traces cat, cat, dog, cat give the counts 1, 2, 1, 1: only an unbroken row adds up.
        _lastTriedWordCount = word == _lastTriedWord ? _lastTriedWordCount + 1 : 1;
        _lastTriedWord = word;
        // Strictly more than the limit: if that were 2, the third equal try would bring the
        // message. The reset afterwards makes the player repeat the whole row before it shows
        // again.
        if (_lastTriedWordCount > Consts.MaxTryWrongWordCount)
        {
            string text = Extensions.Localization.Localization.Instance.Controller.GetFormatted(LocalizationKeys.GameScreenNoWordKey, word.ToUpperInvariant());
            DialogsManager.Instance.ShowNotification(text, NoWordHideDelay);
            (_lastTriedWord, _lastTriedWordCount) = ("", 0);
        }
    }

    private void ShuffleAlphabet()
    {
        // Off until the shuffle calls back, so the button cannot start a second one on top of it.
        _shuffleButton.IsInteractable = false;
        AlphabetController.ShuffleCharacters(() =>
        {
            _shuffleButton.IsInteractable = true;
            OnShuffleAlphabet?.Invoke();
        });
        AudioController.Instance.PlayAudioAction(AudioActionType.Shuffle);
        AudioController.Instance.PlayAudioAction(AudioActionType.ShuffleClick);
        _gameProcessors.ForEach(static processor => processor.OnShuffleAlphabet());
        // Raised before tracking, so that the count already includes this shuffle when the event
        // goes out.
        AnalyticsController.ShuffleUsedCountAtLevel++;
        AnalyticsController.Instance.TrackUseShuffleEvent(CrosswordController);
    }

    private void OnCrosswordCellClicked(CrosswordCharacterController cell)
    {
        // Guessed words must be part of the lookup, or Exists could never find one. One guessed
        // word through the cell is enough, even if the word crossing it is still open.
        if (State == GameState.Default && CrosswordController.GetWordsInfoByCharacterController(cell, onlyUnguessed: false).Exists(static word => word.IsGuessed))
        {
            DialogsManager.Instance.ShowDictionaryDialog();
        }
    }
}
