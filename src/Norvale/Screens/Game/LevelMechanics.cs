/*
 * Builds the list of mechanics for a level, and wipes what they stored when that level starts
 * over. Make puts in the two event mechanics whatever the settings say, then adds others by their
 * switches; it does not ask IsAvailable, so the list may hold mechanics that cannot take part.
 * StartOver changes stored marks and tutorial settings but no cell, so its effect comes with the
 * next OnCrosswordSetup.
 */
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>What can make a level special.</summary>
public static class LevelMechanics
{
    public static List<BaseCrosswordMechanics> Make(CrosswordController crossword, BonusWordsView bonusWordsView)
    {
        SimpleEventsLogicModule events = GameLogic.Instance.SimpleEvents;
        List<BaseCrosswordMechanics> mechanics =
        [
            new SimpleEventsCatchElementCrosswordsMechanics(crossword, DataServices.Local, events),
            new SimpleEventsCollectWordsCrosswordsMechanics(crossword, bonusWordsView, events),
        ];
        if (GameSettings.Instance.LevelMechanicsSettings.CoinWords.Enabled)
        {
            mechanics.Add(new CoinWordsCrosswordsMechanics(crossword));
        }
        if (PlayGameButton.HardSkinIsActive)
        {
            mechanics.Add(new HardLevelCrosswordsMechanics(crossword));
        }
        if (GameSettings.Instance.RewardHintInCellSettings.Enabled)
        {
            mechanics.Add(new RewardCellsCrosswordsMechanics(crossword));
        }
        return mechanics;
    }

    /// <summary>A level that starts over gets new surprises, and explains them again.</summary>
    public static void StartOver(List<BaseCrosswordMechanics> mechanics)
    {
        foreach (BaseCrosswordMechanics mechanic in mechanics)
        {
            if (mechanic.IsMechanicsCreatedOnLevel)
            {
                // With the creation mark back at -1, a setup that checks it places the mechanic
                // anew instead of restoring it.
                mechanic.ResetMechanicsCreationLevel();
                mechanic.ResetMechanicsData();
                mechanic.ResetMechanicsPositions();
            }
            if (mechanic.IsTutorialLevel)
            {
                // With this mark at -1 too, a configured mechanic's FindTutorialLevel makes the
                // level its tutorial again.
                mechanic.ResetTutorialLevel();
                DataServices.Local.Delete(LocalPrefsKeys.MechanicsCurrentTutorialStep(mechanic.CrosswordMechanics));
                foreach (TutorialType tutorial in mechanic.AllMechanicsTutorials)
                {
                    TutorialSetting.SetActivity(tutorial, true);
                }
            }
        }
    }
}
