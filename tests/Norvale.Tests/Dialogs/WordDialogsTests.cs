/*
 * Checks the two dialogs about words: the one that pays for a full suitcase of bonus words and the
 * dictionary of found words. Each test changes the player's data directly, opens the dialog and
 * compares what it shows or pays with that data.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class WordDialogsTests
{
    /// <summary>
    /// Both ways out of the dialog, with the factor by which the reward is paid.
    /// </summary>
    [Theory]
    [InlineData("Collect", 1)]
    [InlineData("Double it", 2)]
    public void AFullSuitcaseIsPaidOutOnce(string button, int times)
    {
        HeadlessHost host = new();
        ScriptedAds ads = new();
        using StartedGame game = new(host, static () => StartedGame.BeAt(40));
        // Without an ad that is ready, doubling would have nothing to show.
        ScriptedAds.WaitUntil(host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedBonusWords)!.CanShow);
        BonusWordsLogicModule module = GameLogic.Instance.BonusWords;
        BonusWordsTaskData task = module.CurrentTask;
        CoinsData coins = PlayerInventory.Instance.CloudPlayerData.Coins;
        int before = coins.CoinsCount, reward = task.Rewards.Single(static item => item.Type == PlayerItem.Coins).Amount;
        while (!task.IsCompleted)
        {
            module.UpTaskProgress();
        }
        BonusWordsDialogController dialog = StartedGame.Dialogs.ShowBonusWordsDialog("test")!;
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(host, dialog));
        Player player = new(host);
        // The second press must not pay again: with 500 coins and a reward of 50, doubling ends at
        // 600 and not at 700.
        player.Press(button);
        player.Press(button);
        if (times == 2)
        {
            ads.End(host, isWatched: true);
            // The reward follows some time after the ad, and a new current task is the sign that
            // it was handled.
            ScriptedAds.WaitUntil(host, () => task != module.CurrentTask);
        }
        game.Host.StepFor(5);
        Assert.Equal(before + times * reward, coins.CoinsCount);
        Assert.NotSame(task, module.CurrentTask);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        Assert.Equal($"{coins.CoinsCount}", StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single().Amount.Text);
    }

    [Fact]
    public void TheDictionaryKeepsWhatWasFound()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(40));
        WordDictionaryData words = PlayerInventory.Instance.LocalPlayerData.GameProgress.WordDictionary;
        DictionaryDialogController dialog = StartedGame.Dialogs.ShowDictionaryDialog()!;
        game.Host.StepFor(1);
        Assert.Empty(dialog.FindAll<DictionaryWordView>());
        dialog.CloseDialog();
        game.Host.StepFor(1);
        // The number keeps the words distinct once the letters repeat at 26. The last is i = 39:
        // 39 % 26 = 13 gives 'n', so "wordn39" must come first, in capitals.
        for (int i = 0; i < 40; i++)
        {
            words.AddWordToGameDictionary($"word{(char)('a' + i % 26)}{i}", bonusWord: i % 3 == 0);
        }
        dialog = StartedGame.Dialogs.ShowDictionaryDialog()!;
        game.Host.StepFor(1);
        Assert.Equal("WORDN39", dialog.FindAll<DictionaryWordView>()[0].Text.Text);
        game.Host.Tap(dialog.FindAll<DictionaryWordView>()[0]);
        game.Host.StepFor(1);
        Assert.Equal("WORDN39", StartedGame.Dialogs.GetActiveDialog<WordDescriptionDialogController>()!.FindAll<Label>()[0].Text);
    }
}
