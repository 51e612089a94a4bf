/*
 * Accepts found words, opens hinted letters and follows what both complete in crossing words.
 * AcceptWord is the common point: it marks the word, enters its letters in the words that cross
 * it, tells the mechanics and saves. A traced word is therefore stored before its letters start to
 * fly. As they arrive, OnCharacterFound passes the cells to OnCellHintedAnimation, which accepts
 * crossing words that have become complete, and TryProcessingAcceptedWords reports their number to
 * the game screen.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;

namespace Norvale.Screens;

// What is open, and what that opens in turn.
public sealed partial class CrosswordController
{
    private const float AttentionStep = 0.1f;

    /// <summary>Takes the traced word if it is still to be found, and lets its letters fly to their cells.</summary>
    public bool OnWordSelected(CurrentWordController currentWord)
    {
        WordInfo? word = GetWordInfoBySelectedWord(currentWord.SelectedWord);
        if (!AcceptWord(word, fromHint: false))
        {
            return false;
        }
        List<CrosswordCharacterController> cells = GetWordCharacterControllers(word!);
        // The word is accepted by now, so these callbacks only deal with what shows and with
        // crossing words. Closing the game during the flight loses nothing.
        currentWord.AcceptWordAnimation(cells, () => OnCharacterFound(cells), OnWordDelivered);
        OnCrosswordWordGuessed?.Invoke();
        return true;
    }

    public bool AcceptWord(WordInfo? word, bool fromHint)
    {
        // Makes a second call for the same word harmless. It would otherwise enter
        // _alreadyFoundWords twice and spoil the bonus count, which is that list's length less the
        // guessed words.
        if (word is null or { IsGuessed: true })
        {
            return false;
        }
        // Set before the mechanics, the check for the last word and the save, which all have to
        // see the word as guessed.
        word.IsGuessed = true;
        foreach (CrosswordCharacterController cell in GetWordCharacterControllers(word))
        {
            // Silent, because one save at the end covers all the letters.
            AddHint(cell, silence: true, fromFoundedWord: true);
        }
        Inventory.LocalPlayerData.GameProgress.WordDictionary.AddWordToGameDictionary(word.Word, bonusWord: false);
        _alreadyFoundWords.Add(word.Word);
        _mechanics.ForEach(mechanic => mechanic.OnWordFound(word, fromHint));
        // True only for the last word, as guessed words are turned away above. A level of eight
        // words passes 8 here.
        if (IsAllWordsGuessed())
        {
            Inventory.CloudPlayerData.Miles.IncreaseMilesCountOnWordFounded(GetGuessedWordsCount());
        }
        SaveCrosswordsState();
        return true;
    }

    /// <summary>Opens the letter in every word through the cell.</summary>
    /// <param name="silence">Whether the caller saves.</param>
    public void AddHint(CrosswordCharacterController cell, bool silence, bool fromFoundedWord)
    {
        // A letter that a newly found word brings is not marked as hinted.
        if (!fromFoundedWord)
        {
            cell.MarkHinted();
        }
        // The index differs from word to word. A cell that is the third letter of one word and the
        // first of another adds 2 to the one and 0 to the other.
        foreach ((WordInfo word, int index) in _cellsWordInfoMap[cell])
        {
            word.HintPositions.Add(index);
        }
        if (!silence)
        {
            SaveCrosswordsState();
        }
    }

    /// <summary>Finds the words through the cell that have no hidden letter any more.</summary>
    /// <param name="simply">Whether the caller shows the found words.</param>
    public Sequence OnCellHintedAnimation(CrosswordCharacterController cell, bool fromHint, bool simply)
    {
        Sequence show = new();
        int count = 0;
        foreach ((WordInfo word, _) in _cellsWordInfoMap[cell])
        {
            // AcceptWord stands last because it changes state: it must run only for a word that is
            // unguessed and has no letter left to hint.
            if (word.IsGuessed || word.IsHintAvailable || !AcceptWord(word, fromHint))
            {
                continue;
            }
            count++;
            List<CrosswordCharacterController> cells = GetWordCharacterControllers(word);
            // While a cell of the word still waits for its reveal, the word is not shown here.
            // TryPlayWordFinishAnimation can show it when no other cell waits.
            if (!simply && !cells.Exists(static waiting => waiting.Animated))
            {
                cells.ForEach(found => show.With(found.PlayShowCharacterAnimation(0, animated: true)));
            }
            AnalyticsController.Instance.TrackSelectWord(this, word.Word, SelectWordResult.Correct);
            OnCrosswordWordGuessed?.Invoke();
        }
        // After the loop, so that the screen gets one report with the total, even if one cell
        // completes two words.
        TryProcessingAcceptedWords(count, fromHint, simply);
        return show;
    }

    /// <summary>
    /// The word that brought the letters is already guessed and gets skipped, so only words
    /// crossing it can be accepted here.
    /// </summary>
    public void OnCharacterFound(List<CrosswordCharacterController> cells) =>
        cells.ForEach(cell => OnCellHintedAnimation(cell, fromHint: false, simply: false));

    public void OnWordDelivered() => WordDelivered?.Invoke();

    /// <summary>
    /// Does not look for repeats. A word passed twice would count as two bonus words, so the caller
    /// asks IsWordAlreadyFound first.
    /// </summary>
    public void OnBonusWordFound(string word)
    {
        _alreadyFoundWords.Add(word);
        _mechanics.ForEach(mechanic => mechanic.OnBonusWordFound(word));
        SaveCrosswordsState();
        OnBonusWordGuessed?.Invoke();
    }

    public void OnWordAlreadyFound() => _mechanics.ForEach(static mechanic => mechanic.OnWordAlreadyFound());

    public void OnWrongWordFound(string word) => _mechanics.ForEach(mechanic => mechanic.OnWrongWordFound(word));

    /// <summary>Pulses the word where it stands. False when it stands nowhere.</summary>
    public bool ShowAlreadyFoundedWord(string word)
    {
        // A bonus word is not among the level's words, so it gives false as well.
        if (GetWordInfoBySelectedWord(word) is not { IsGuessed: true } found)
        {
            return false;
        }
        GetWordCharacterControllers(found).ForEach(static cell => cell.PlayPulseAnimation(0, canHighlight: false));
        return true;
    }

    /// <summary>Shows an idle player which word is left.</summary>
    public void AttentionToWord(WordInfo word)
    {
        if (GameLevelData.Current.ChaptersUnlockedLevelId < GameSettings.Instance.AttentionLastWordSettings.HighlightingStartLevel)
        {
            return;
        }
        float delay = 0;
        foreach (CrosswordCharacterController cell in GetWordCharacterControllers(word))
        {
            cell.PlayPulseAnimation(delay, canHighlight: true);
            // The pulse runs along the word: the first letter starts at 0, the second at 0.1, the
            // third at 0.2.
            delay += AttentionStep;
        }
    }

    /// <summary>Celebrates the found words through the cell, once no other cell of them is still to open.</summary>
    public void TryPlayWordFinishAnimation(CrosswordCharacterController cell)
    {
        // The given cell may still be marked as waiting, since it is the one opening now. Any
        // other waiting cell keeps its word out until later.
        List<CrosswordCharacterController> cells = [.. GetWordsInfoByCharacterController(cell, onlyUnguessed: false)
            .Where(static word => word.IsGuessed)
            .Select(GetWordCharacterControllers)
            .Where(word => word.TrueForAll(other => other == cell || !other.Animated))
            .SelectMany(static word => word)];
        if (cells.Count > 0)
        {
            cells.ForEach(static found => found.PlayShowCharacterAnimation(0, animated: true));
            // Played once, however many words finish together.
            AudioController.Instance.PlayAudioAction(AudioActionType.WordSuccessFinish);
        }
    }

    /// <summary>Puts the offer to open the cell with an ad into every word through it.</summary>
    public void FillRewardPositions(CrosswordCharacterController cell) =>
        _cellsWordInfoMap[cell].ForEach(static position => position.WordInfo.RewardPositions.Add(position.CharacterIndex));

    private void TryProcessingAcceptedWords(int count, bool fromHint, bool simply)
    {
        if (count < 1)
        {
            return;
        }
        if (!fromHint)
        {
            GameScreenController.OnDependentWordsAccepted(count);
            return;
        }
        GameScreenController.OnWordsAcceptedFromHint(count);
        // No letters fly after a hint, so the delivery is announced here, unless the caller shows
        // the words itself.
        if (!simply)
        {
            OnWordDelivered();
        }
    }
}
