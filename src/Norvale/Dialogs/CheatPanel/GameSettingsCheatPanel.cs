/*
 * Moves the player to another level or changes the count of collected bonus words. A new level
 * needs a restart, so it registers one for when the panel closes, while the bonus words are
 * changed in the running task and saved at once.
 */
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Services;
using Norvale.Services.UIConstructor;

namespace Norvale.Dialogs;

/// <summary>How far the player is.</summary>
public sealed class GameSettingsCheatPanel(CheatPanelDialogController dialogController) : CheatPanelBase(dialogController)
{
    public override TabType GetPanelType() => TabType.GameSettings;

    public override IEnumerable<UIElementRootConfig> ConstructConfig() =>
    [
        NumberInput("Номер уровня", SetLevelId),
        Title("Игровой экран"),
        NumberInput("Бонусных слов", SetBonusWordsCount),
    ];

    private static void SetBonusWordsCount(int count)
    {
        // Without bonus words, or while their button on the game screen is inactive, the number is
        // ignored.
        if (GameLogic.Instance.BonusWords is { IsGameScreenButtonActive: true } words)
        {
            words.CurrentTask.CurrentWordsCollectedCount = count;
            // The whole task is saved, as the line above changes only the object in memory.
            DataServices.Local.SetObject(LocalPrefsKeys.BonusWordsCurrentTask, words.CurrentTask);
        }
    }

    /// <param name="number">As players count, from 1.</param>
    private void SetLevelId(int number)
    {
        ReloadOnClose();
        LocalPlayerData player = PlayerInventory.Instance.LocalPlayerData;
        // Levels are numbered from 0 inside: typing 12 selects id 11, for the player's current
        // locale.
        GameLevelData.Current.SetCheatPanelLevelId(player.Settings.LocaleName, number - 1);
        GameLogic.Instance.Chapters.OnLevelComplete(); // the next start begins in the landscape of that level
        DialogController.ShowActivePanel();
    }
}
