/*
 * Translates between the names of settings components and their types, in both directions. The
 * second map is derived from the first, so an entry is made in one place and the two can't
 * disagree. Both are filled once, when the class is initialized.
 */
using Norvale.RemoteConfig;

namespace Norvale.Generated.Settings;

/// <summary>All settings components. Enter a new one here, or no configuration can hold it.</summary>
public static class SettingsComponentTypesStaticMap
{
    /// <summary>
    /// Names are case-sensitive and need not resemble the class: "ContinueButtonOnTutorialDialog"
    /// stands for ShowContinueButtonOnStartLevelDialogSettingsComponent. A name entered twice
    /// silently keeps the later type.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Type> NameTypeMap = new Dictionary<string, Type>
    {
        ["ActivateTutorialAfterDelay"] = typeof(ActivateTutorialAfterDelaySettingsComponent),
        ["AutoOpenOnGameStart"] = typeof(AutoOpenOnGameStartSettingsComponent),
        ["HardTutorial"] = typeof(HardTutorialSettingsComponent),
        ["LiteTutorial"] = typeof(LiteTutorialSettingsComponent),
        ["NormalTutorial"] = typeof(NormalTutorialSettingsComponent),
        ["ContinueButtonOnTutorialDialog"] = typeof(ShowContinueButtonOnStartLevelDialogSettingsComponent),
        ["TutorialForPlayGameButton"] = typeof(TutorialForPlayGameButtonSettingsComponent),
        ["IncreasingRewardAmountBooster"] = typeof(IncreasingRewardAmountBoosterComponent),
        ["MultiplyingRewardAmountBooster"] = typeof(MultiplyingRewardAmountBoosterComponent),
        ["SE-MainMenuButton-RoundIcon"] = typeof(SimpleEventsRoundIconMainMenuButtonComponent),
        ["SE-RewardsDialog-ChainOfTiles"] = typeof(SimpleEventsChainOfTilesRewardsDialogInfoComponent),
        ["SE-EventTask-CatchElements"] = typeof(SimpleEventsCatchElementsEventTaskComponent),
        ["SE-EventTask-CollectWords"] = typeof(SimpleEventsCollectWordsEventTaskComponent),
        ["SE-EventTask-CompleteLevels"] = typeof(SimpleEventsCompleteLevelsEventTaskComponent),
    };

    /// <summary>
    /// Must stay below NameTypeMap, as static fields are initialized in textual order. A type
    /// entered under two names makes ToDictionary throw.
    /// </summary>
    public static readonly IReadOnlyDictionary<Type, string> TypeNameMap = NameTypeMap.ToDictionary(static pair => pair.Value, static pair => pair.Key);
}
