/*
 * Assembles the mechanics that a level can carry and wipes what they stored when the level begins
 * without saved progress. MakeMechanics builds the list from settings and from the look of the
 * play button. CleanMechanicsDataIfLevelIsReset takes such a list and asks each mechanic what it
 * holds for the level before it resets anything.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Tutorials;

namespace Norvale.Screens;

// What can make the level special.
public sealed partial class GameScreenController
{
    private List<BaseCrosswordMechanics> MakeMechanics()
    {
        List<BaseCrosswordMechanics> mechanics =
        [
            new SimpleEventsCatchElementCrosswordsMechanics(CrosswordController, Services.DataServices.Local, GameLogicModules.SimpleEvents),
            new SimpleEventsCollectWordsCrosswordsMechanics(CrosswordController, _bonusWordsView, GameLogicModules.SimpleEvents),
        ];
        // The two event mechanics above go into every list and stand first. Each one below has its
        // own switch, so the list holds two to five entries.
        if (GameSettings.Instance.LevelMechanicsSettings.CoinWords.Enabled)
        {
            mechanics.Add(new CoinWordsCrosswordsMechanics(CrosswordController));
        }
        if (PlayGameButton.HardSkinIsActive)
        {
            mechanics.Add(new HardLevelCrosswordsMechanics(CrosswordController));
        }
        if (GameSettings.Instance.RewardHintInCellSettings.Enabled)
        {
            mechanics.Add(new RewardCellsCrosswordsMechanics(CrosswordController));
        }
        return mechanics;
    }

    /// <summary>A level that starts over gets new surprises, and explains them again.</summary>
    private static void CleanMechanicsDataIfLevelIsReset(List<BaseCrosswordMechanics> mechanics)
    {
        // Any saved crossword text means the level is being resumed, and its mechanics keep their
        // data and positions.
        if (Progress.CrosswordState.Length > 0)
        {
            return;
        }
        foreach (BaseCrosswordMechanics mechanic in mechanics)
        {
            if (mechanic.IsMechanicsCreatedOnLevel)
            {
                mechanic.ResetMechanicsCreationLevel();
                mechanic.ResetMechanicsData();
                mechanic.ResetMechanicsPositions();
            }
            // Tested apart from the creation above, so a mechanic can have its tutorial rewound
            // without losing data, or the reverse.
            if (mechanic.IsTutorialLevel)
            {
                mechanic.ResetTutorialLevel();
                Services.DataServices.Local.Delete(LocalPrefsKeys.MechanicsCurrentTutorialStep(mechanic.CrosswordMechanics));
                foreach (TutorialType tutorial in mechanic.AllMechanicsTutorials)
                {
                    TutorialSetting.SetActivity(tutorial, true);
                }
            }
        }
    }
}
