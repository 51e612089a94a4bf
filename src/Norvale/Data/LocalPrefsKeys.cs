/*
 * Builds the string keys under which the game stores its values. Fixed keys are constants or plain
 * properties; the others weave in the language, the level type, an enum member or a config name.
 * Locale is read from the player's settings at each call, so the same member can name a different
 * entry once the language changes. Recurring per-level keys go through LevelKey, which caches the
 * finished strings in LevelKeys. Enum members appear by name, so renaming one changes the key as
 * surely as editing its text.
 */
using System.Collections.Concurrent;
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Tutorials;

namespace Norvale.Data;

/// <summary>The names under which the game remembers things. Installed games find their data only under exactly these.</summary>
public static class LocalPrefsKeys
{
    public const string CloudSaveForApply = "_CloudSaveForApply";
    public const string HintsUsedCountAtLevel = "_HintsUsedCountAtLevel";
    public const string ShuffleUsedCountAtLevel = "_ShuffleUsedCountAtLevel";
    public const string WasCheatPanelEnabled = "_WasCheatPanelEnabled";
    public const string SegmentationTrackedSegments = "_SegmentationTrackedSegments";
    public const string BonusWordsCurrentTask = "_BonusWordsCurrentTask";
    public const string BonusWordsTasksCompletionProgress = "_BonusWordsTasksCompletionProgress";
    public const string BonusWordsDialogAutoOpenLastDate = "_BonusWordsDialogAutoOpenLastDate";
    public const string WheelOfFortuneSpinsCount = "_WheelOfFortuneSpinsCount";
    public const string WheelOfFortuneRewardedSpinsData = "_WheelOfFortuneRewardedSpinsData";
    public const string WheelOfFortuneActualRewardsSlotsData = "_WheelOfFortuneActualRewardsSlotsData";
    public const string WheelOfFortuneTutorialData = "_WheelOfFortuneTutorialData";
    public const string WheelOfFortuneFreeSpinsRecoveryCycleData = "_WheelOfFortuneFreeSpinsRecoveryCycleData";
    public const string WheelOfFortuneIsDialogShowedOnPlacementsAfterSpinsRecovery =
        "_WheelOfFortuneIsDialogShowedOnPlacementsAfterSpinsRecovery";
    public const string SimpleEventsActivatedEventData = "_SimpleEventsActivatedEventData";
    public const string SimpleEventsFinishedEventData = "_SimpleEventsFinishedEventData";
    public const string SimpleEventsCommonData = "_SimpleEventsCommonData";
    public const string CurrentNextEventNotificationsActivationInfo = "_CurrentNextEventNotificationsActivationInfo";
    public const string SimpleEventsCatchElementCrosswordMechanicsLevelData = "_SimpleEventsCatchElementCrosswordMechanicsLevelData";
    /// <summary>
    /// No underscore in front, unlike its neighbours; the exact text counts, not the pattern.
    /// </summary>
    public const string GameFieldRadius = "gamefield_radius";
    public const string DebugIsBiTestValidatorActive = "_Dbg_IsBiTestValidatorActive";

    /// <summary>Some are asked for with every word.</summary>
    private static readonly ConcurrentDictionary<(string Name, string Locale, LevelInfo.LevelType Type), string> LevelKeys = [];

    public static string DebugForceDisableAds => "_Dbg_ForceDisableAds";
    /// <summary>
    /// Wins over DebugForceDisableAds when both are set, because NoAdsData requires this one to be
    /// off before it reports ads as disabled.
    /// </summary>
    public static string DebugForceAds => "_Dbg_ForceAds";
    public static string ParachuteZeroValueShowed => "_ParachuteZeroValueShowed";
    /// <summary>
    /// The text differs from the member's name here and in several others, so a stored key cannot
    /// be worked out from the name alone.
    /// </summary>
    public static string IapHistoryList => "_revenueInfoIapList";
    public static string IapTotalCount => "_IapTotalCount";
    public static string BiAnalyticsAfterInitEventsAreSent => "_BiAfterInitEventsAreSent";
    public static string AnalyticsSentCombinedEventsList => "_AnalyticsSentCombinedEventsList";
    public static string CompletedNonConsumableTransactionIdList => "_CompletedNonConsumableTransactionIdList";
    public static string StoreBundleItemPurchaseInProgressList => "_StoreBundleItemPurchaseInProgressList";
    public static string PurchaseControllerLocalizedPrices => "_PurchaseControllerLocalizedPrices";
    public static string RewardedCoinsButtonConfirmationShown => "_RewCoinsButtonConfirmationShown";
    public static string RewardedCoinsButtonClicked => "_RewCoinsButtonClicked";
    public static string PlacementsDelayEndDate => "_PlacementsDelayEndDate";
    public static string PlacementsData => "_PlacementsData";
    public static string OffersSaleFinishTime => "_OffersSaleFinishTime";
    public static string OffersSavedSaleBundleItem => "_OffersSavedSaleBundleItem";
    public static string OffersSavedSaleBundleItemPlacement => "_OffersSavedSaleBundleItemPlacement";
    public static string OffersAnythingWasBoughtInSavedSaleBundleItem => "_OffersAnythingWasBoughtInSavedSaleBundleItem";
    public static string LongTermSaveTime => "_LongTermSaveTime";
    public static string DebugRandomSeedBeforePlaying => "_Dbg_RndmSeedBeforePlay";
    public static string DebugUseLocalTime => "_Dbg_UseLocalTime";
    public static string DebugOfferWithoutOrderActivationInfo => "_Dbg_OfferWithoutOrder";
    public static string DebugStopConfigsLoad => "_Dbg_StopConfigsLoad";

    /// <summary>
    /// This key and the next two end in an underscore after the language: for the locale "en" it is
    /// _AnalyticsCurrentRepeatedLevel_en_. That last mark is part of the stored name.
    /// </summary>
    public static string AnalyticsCurrentRepeatedLevel => $"_AnalyticsCurrentRepeatedLevel_{Locale}_";
    public static string AnalyticsLevelReopenNumber => $"_LevelReopenNumber_{Locale}_";
    public static string AnalyticsWrongWordsCount => $"_WrongWordsCount_{Locale}_";
    public static string NearestMechanicsWasChecked => $"_NearestMechanicsChecked_{Locale}";
    /// <summary>
    /// Here and in the next two the language stands before the name, not after it.
    /// </summary>
    public static string LiteLevelTutorialNeedShowAlphabetTutorial => $"_{Locale}_LiteLevelTutorialNeedShowAlphabetTutorial";
    public static string LiteLevelTutorialTutorialTextAtStartIsShowed => $"_{Locale}_LiteLevelTutorialTutorialTextAtStartIsShowed";
    public static string LevelTutorialsLevelStartDate => $"_{Locale}_LevelTutorialsLevelStartDate";
    /// <summary>
    /// Follows the level type selected at the moment of the call, with no language in it. Selecting
    /// another type leads to another entry, while a change of language keeps the same one.
    /// </summary>
    public static string RewardedCoinsButtonRewardsPerLevelReceived => $"_RewCoinsButtonRewReceived_{GameScreenHelper.SelectedLevelType}";

    /// <summary>The player's language: everything that belongs to a level is remembered for each language apart.</summary>
    public static string Locale => PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName;

    /// <summary>
    /// The caller passes the language, so the level saved for a language other than the current one
    /// can be reached too.
    /// </summary>
    public static string SavedLevelInfo(LevelInfo.LevelType type, string locale) => $"_SavedLevelInfo_{locale}_{type}";

    public static string IsLevelCompletedPerfectly(LevelInfo.LevelType type, string locale) => $"_IsLevelCompletedPerfectly_{locale}_{type}";

    /// <summary>
    /// For the locale "en" and a type printed as T this gives _LevelPlayTime_en_T. The name handed
    /// to LevelKey is what gets stored, so the method can be renamed freely, but that argument
    /// cannot.
    /// </summary>
    public static string LevelInfoAnalyticPlayTime(LevelInfo.LevelType type) => LevelKey("LevelPlayTime", type);

    public static string LevelInfoAnalyticSpendCoins(LevelInfo.LevelType type) => LevelKey("LevelSpendCoins", type);

    public static string LevelInfoAnalyticOpenDescriptionWords(LevelInfo.LevelType type) => LevelKey("LevelDescriptionWords", type);

    public static string SelectWordInfoAnalyticSecondsAfterLastFinding(LevelInfo.LevelType type) => LevelKey("WordSecondsLastFinding", type);

    public static string SelectWordInfoAnalyticIsHintUsed(LevelInfo.LevelType type) => LevelKey("WordIsHintUsed", type);

    /// <summary>
    /// One entry for each hint and language. The level type takes no part, so levels of different
    /// types share it.
    /// </summary>
    public static string AnalyticIsHintUsedAtLevel(PlayerItem hint) => $"_IsHintUsedAtLevel_{Locale}_{hint}";

    public static string SimpleEventsCompletedProgressStepsOnLevel(LevelInfo.LevelType type) => LevelKey("SimpleEventsCompletedProgressStepsOnLevel", type);

    public static string TrackDeadlockHintAnalyticItem(LevelInfo.LevelType type) => LevelKey("TrackDeadLockItem", type);

    /// <summary>
    /// The mechanics' name comes first, which keeps several mechanics on the same level type apart.
    /// The string is built at each call and does not pass through LevelKeys.
    /// </summary>
    public static string MechanicsCreatedOnLevel(LevelInfo.LevelType type, CrosswordMechanics mechanics) =>
        $"_{mechanics}_CreatedOnLevel_{Locale}_{type}";

    public static string MechanicsPositions(LevelInfo.LevelType type, CrosswordMechanics mechanics) => $"_{mechanics}_Positions_{Locale}_{type}";

    public static string MechanicsData(LevelInfo.LevelType type, CrosswordMechanics mechanics) => $"_{mechanics}_Data_{Locale}_{type}";

    public static string MechanicsTutorialLevelId(LevelInfo.LevelType type, CrosswordMechanics mechanics) =>
        $"_{mechanics}_TutorialLevelId_{Locale}_{type}";

    /// <summary>
    /// Neither language nor level type takes part, so a dialog that was marked as shown stays so
    /// after a change of language.
    /// </summary>
    public static string DialogAlreadyShown(DialogType dialog) => $"_DialogAlreadyShown_{dialog}";

    public static string LastSessionNumberTryToOpenDialog(DialogType dialog) => $"_LastSessionNumberTryToOpenDialog_{dialog}";

    /// <summary>
    /// The one key here with a colon; it also has no underscore in front.
    /// </summary>
    public static string TutorialActivity(TutorialType tutorial) => $"TutorialSetting:{tutorial}";

    /// <summary>
    /// Kept once for each mechanics, whereas MechanicsTutorialLevelId is kept for each language and
    /// level type as well.
    /// </summary>
    public static string MechanicsCurrentTutorialStep(CrosswordMechanics mechanics) => $"_{mechanics}_CurrentTutorialStep_";

    public static string RemoteConfigManagerIsNewConfig(string configKey) => $"_RCM_{configKey}_NewConfig";

    public static string RemoteConfigManagerLastLoadedConfigUrl(string configKey) => $"_RCM_{configKey}_LastLoadedConfigUrl";

    /// <summary>
    /// Starts with the caller's key as given. The levels, dictionary and archive keys differ only
    /// in their last part, so one config key serves all three without a clash.
    /// </summary>
    public static string LocaleLevelsSettingsLastLoadedLevelsUrl(string keyRemoteConfig) => $"{keyRemoteConfig}_LevelsConfig_LastLoadedLevelsUrl";

    public static string LocaleLevelsSettingsLastLoadedDictionaryUrl(string keyRemoteConfig) =>
        $"{keyRemoteConfig}_LevelsConfig_LastLoadedDictionaryUrl";

    public static string LocaleLevelsSettingsLastLoadedArchiveUrl(string keyRemoteConfig) => $"{keyRemoteConfig}_LevelsConfig_LastLoadedArchiveUrl";

    /// <summary>
    /// The locale is part of the cache key, so after a change of language the lookup misses and a
    /// new string is built; nothing has to be cleared. Threads that race for the same key may both
    /// run the factory, but they get equal text. The static lambda takes all it needs from the key,
    /// so a hit formats nothing.
    /// </summary>
    private static string LevelKey(string name, LevelInfo.LevelType type) =>
        LevelKeys.GetOrAdd((name, Locale, type), static key => $"_{key.Name}_{key.Locale}_{key.Type}");
}
