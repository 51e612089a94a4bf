/*
 * Keeps the progress in a level as JSON text in the local player data and opens it again on the
 * board. IsOfThisLevel decides whether a saved state may be used. Restore then opens guessed words
 * whole and other words letter by letter, and FindOpenWords closes those with no letter left to
 * hint. The cells and the map from cells to words must be in place first, because restoring
 * reaches them through CellOf and AddHint.
 */
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Services.Analytics;
using Norvale.Services.Network;

namespace Norvale.Screens;

public sealed partial class CrosswordController
{
    private static GameLevelData Progress => Inventory.LocalPlayerData.GameProgress.GameLevel;

    /// <summary>The player can close the game at any moment and finds the level as it was.</summary>
    public void SaveCrosswordsState()
    {
        // Exists stops at the first mechanic that returns true. That one has taken over the
        // saving, and the common state is left as it was.
        if (!_mechanics.Exists(mechanic => mechanic.SaveCrosswordState(LevelInfo, AlreadyFoundWords)))
        {
            Progress.CrosswordState = JsonConvert.SerializeObject(new CrosswordStateData(LevelInfo.LevelId, LevelInfo.Words, AlreadyFoundWords));
        }
    }

    /// <summary>Opens what was open. A state of another level or language is of no use any more.</summary>
    public AnalyticsController.LevelInfoState RestoreCrosswordState()
    {
        AnalyticsController.LevelInfoState state = AnalyticsController.LevelInfoState.Start;
        if (CrosswordStateData.Parse(Progress.CrosswordState) is { } saved && IsOfThisLevel(saved))
        {
            state = AnalyticsController.LevelInfoState.Reopen;
            Restore(saved);
        }
        else
        {
            Progress.CrosswordState = "";
        }
        AnalyticsController.Instance.TrackLevelState(LevelInfo.Type, Locale, LevelInfo.LevelId, state, LevelInfo.LevelSource, LevelInfo.CorrectId);
        return state;
    }

    /// <summary>
    /// One index outside its word rejects the whole state, since CellOf would be asked for a letter
    /// that is not there. A word of five letters allows 0 to 4.
    /// </summary>
    private bool IsOfThisLevel(CrosswordStateData saved) =>
        saved.LevelId == LevelInfo.LevelId
        && saved.Locale == Inventory.LocalPlayerData.Settings.LocaleName
        && saved.Words.TrueForAll(word => word.HintPositions.Concat(word.RewardPositions).All(index => index >= 0 && index < word.Word.Length));

    private void Restore(CrosswordStateData saved)
    {
        foreach (CrosswordWordState savedWord in saved.Words)
        {
            if (GetWordInfoBySelectedWord(savedWord.Word) is not { } word)
            {
                continue;
            }
            if (savedWord.IsGuessed)
            {
                RestoreGuessed(word);
            }
            else
            {
                RestoreHints(word, savedWord);
            }
        }
        // Has to wait until the loop has restored each word, or a word could be judged by half of
        // its letters.
        FindOpenWords();
        // The pack may have changed: a word that is still to be found must not count as found.
        _alreadyFoundWords.AddRange(saved.AlreadyFoundWords.Where(found => !_alreadyFoundWords.Contains(found) && GetWordInfoBySelectedWord(found) is not { IsGuessed: false }));
    }

    /// <summary>The game may have ended while a word's last letter was on its way: it is open, so it is found.</summary>
    private void FindOpenWords()
    {
        // Made an array before the loop marks the words as guessed. A query run again for the
        // count below would find none of them.
        WordInfo[] open = [.. LevelInfo.Words.Where(static word => !word.IsGuessed && !word.IsHintAvailable)];
        foreach (WordInfo word in open)
        {
            RestoreGuessed(word);
            _alreadyFoundWords.Add(word.Word);
            Inventory.LocalPlayerData.GameProgress.WordDictionary.AddWordToGameDictionary(word.Word, bonusWord: false);
        }
        // Counts only when this restore completes the level. A level that was already won leaves
        // the array empty and is not counted twice.
        if (open.Length > 0 && IsAllWordsGuessed())
        {
            Inventory.CloudPlayerData.Miles.IncreaseMilesCountOnWordFounded(GetGuessedWordsCount());
        }
    }

    private void RestoreGuessed(WordInfo word)
    {
        word.IsGuessed = true;
        foreach (CrosswordCharacterController cell in GetWordCharacterControllers(word))
        {
            cell.PlayShowCharacterAnimation(0, animated: false);
            // Silent, because saving now would overwrite the stored state while later words are
            // not restored yet.
            AddHint(cell, silence: true, fromFoundedWord: false);
        }
    }

    private void RestoreHints(WordInfo word, CrosswordWordState saved)
    {
        // The saved positions replace what is there, including letters that a crossing guessed
        // word added earlier in the loop.
        word.HintPositions.Clear();
        foreach (int index in saved.HintPositions)
        {
            CellOf(word, index).PlayShowHintAnimation(0, animated: false);
            word.HintPositions.Add(index);
        }
        // Comes after the hints are opened, so an offer on a cell that is open by now is dropped.
        word.RewardPositions.UnionWith(saved.RewardPositions.Where(index => CellOf(word, index).IsHintable));
        // Without a connection the positions stay in the word and only the buttons are left out.
        if (NetworkSystem.IsInternetAvailable)
        {
            foreach (int index in word.RewardPositions)
            {
                ShowRewardedButton(CellOf(word, index));
            }
        }
    }
}
