using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Services.Analytics;
using Norvale.Services.Network;
using CharacterState = Norvale.Screens.CrosswordCharacterController.CharacterState;

namespace Norvale.Screens;

/// <summary>Keeps how far the player is with the level: they can close the game at any moment and find it as it was.</summary>
/// <param name="foundWords">In the order in which they were found, bonus words too.</param>
public sealed class LevelMemory(CrosswordController crossword, List<string> foundWords)
{
    private static PlayerInventory Inventory => PlayerInventory.Instance;

    private LevelInfo Level => crossword.LevelInfo;

    public void Save()
    {
        CrosswordStateData state = new(Level.LevelId, Level.Words, foundWords);
        foreach ((WordInfo word, CrosswordWordState saved) in Level.Words.Zip(state.Words))
        {
            saved.OpenedByHint.AddRange(saved.HintPositions.Where(index => crossword.CellOf(word, index).State == CharacterState.Hinted));
        }
        GameLevelData.Current.CrosswordState = JsonConvert.SerializeObject(state);
    }

    /// <summary>Opens what was open. A state of another level or language is of no use any more.</summary>
    public AnalyticsController.LevelInfoState Restore()
    {
        if (CrosswordStateData.Parse(GameLevelData.Current.CrosswordState) is not { } saved || !IsOfThisLevel(saved))
        {
            GameLevelData.Current.CrosswordState = "";
            return AnalyticsController.LevelInfoState.Start;
        }
        // Found words first: their letters keep that look where they cross others.
        foreach (CrosswordWordState savedWord in saved.Words.OrderByDescending(static word => word.IsGuessed))
        {
            if (crossword.GetWordInfoBySelectedWord(savedWord.Word) is not { } word)
            {
                continue;
            }
            if (savedWord.IsGuessed)
            {
                RestoreGuessed(word, savedWord.OpenedByHint);
            }
            else
            {
                RestoreHints(word, savedWord);
            }
        }
        FindOpenWords();
        // The pack may have changed: a word that is still to be found must not count as found.
        foundWords.AddRange(saved.AlreadyFoundWords.Where(found =>
            !foundWords.Contains(found) && crossword.GetWordInfoBySelectedWord(found) is not { IsGuessed: false }));
        return AnalyticsController.LevelInfoState.Reopen;
    }

    private bool IsOfThisLevel(CrosswordStateData saved) =>
        saved.LevelId == Level.LevelId
        && saved.Locale == Inventory.LocalPlayerData.Settings.LocaleName
        && saved.Words.TrueForAll(word => word.HintPositions.Concat(word.RewardPositions).Concat(word.OpenedByHint).All(index => index >= 0 && index < word.Word.Length));

    /// <summary>The game may have ended while a word's last letter was on its way: it is open, so it is found.</summary>
    private void FindOpenWords()
    {
        WordInfo[] open = [.. Level.Words.Where(static word => !word.IsGuessed && !word.IsHintAvailable)];
        foreach (WordInfo word in open)
        {
            RestoreGuessed(word, []);
            foundWords.Add(word.Word);
            Inventory.LocalPlayerData.GameProgress.WordDictionary.AddWordToGameDictionary(word.Word, bonusWord: false);
        }
        if (open.Length > 0 && crossword.IsAllWordsGuessed())
        {
            Inventory.CloudPlayerData.Miles.IncreaseMilesCountOnWordFounded(crossword.GetGuessedWordsCount());
        }
    }

    private void RestoreGuessed(WordInfo word, List<int> openedByHint)
    {
        word.IsGuessed = true;
        List<CrosswordCharacterController> cells = crossword.GetWordCharacterControllers(word);
        openedByHint.ForEach(index => cells[index].MarkHinted());
        foreach (CrosswordCharacterController cell in cells)
        {
            cell.MarkFound();
            cell.PlayShowCharacterAnimation(0, animated: false);
            crossword.AddHint(cell, silence: true, fromFoundedWord: false);
        }
    }

    private void RestoreHints(WordInfo word, CrosswordWordState saved)
    {
        word.HintPositions.Clear();
        foreach (int index in saved.HintPositions)
        {
            crossword.CellOf(word, index).PlayShowHintAnimation(0, animated: false);
            word.HintPositions.Add(index);
        }
        word.RewardPositions.UnionWith(saved.RewardPositions.Where(index => crossword.CellOf(word, index).IsHintable));
        if (NetworkSystem.IsInternetAvailable)
        {
            foreach (int index in word.RewardPositions)
            {
                crossword.ShowRewardedButton(crossword.CellOf(word, index));
            }
        }
    }
}
