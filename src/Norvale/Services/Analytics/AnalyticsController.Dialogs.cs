/*
 * Reports openings and taps outside the crossword: screens, dialogs, tutorials, settings switches
 * and failed background saves. Each report builds its parameters and makes a single call, to
 * Aggregator or, for TrackTutorialBi, to BiProvider if there is one. No report leaves anything
 * behind for another, so they need no order among themselves. The bonus words dialog asks
 * BonusWordsTask for its numbers, and a word description takes its level from LastCrossword.
 */
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>What the player opens and taps outside the crossword.</summary>
public sealed partial class AnalyticsController
{
    /// <summary>
    /// ToLowerName turns the member into the reported action, so a new name for a member is also a
    /// new value in the reports.
    /// </summary>
    public enum RateUsDialogAction
    {
        Show = 0,
        Rate = 1,
        Later = 2,
        Close = 3,
    }

    /// <summary>
    /// Reported by name in the same way as RateUsDialogAction.
    /// </summary>
    public enum ExitDialogAction
    {
        Show = 0,
        Cancel = 1,
        Quit = 2,
    }

    /// <summary>Where a reward comes from. Dialogs that show one carry it.</summary>
    public enum ResourceId
    {
        None = 0,
        BonusWords = 1,
        Level = 2,
        Chapter = 3,
        CoinsWords = 4,
        ExtraCoinsOffer = 5,
        SaveEnableGift = 9,
        LevelCompleteProgressbar = 10,
        GameScreenRewardedButton = 11,
        WelcomeGift = 12,
        WheelOfFortune = 13,
    }

    /// <summary>How far the task of bonus words is, from 0 to 1, and how many words it takes. The task knows.</summary>
    public Func<(float Progress, int WordsCount)> BonusWordsTask { get; set; } = static () => default;

    /// <summary>
    /// The screen is part of the event name, so each screen type has an event of its own and needs
    /// no parameters.
    /// </summary>
    public void TrackScreen(AppScreenType appScreenType) => Aggregator.TrackEvent($"screen_open_{appScreenType.ToLowerName()}");

    public void TrackShowDialog(string dialogType) =>
        Aggregator.TrackEvent("dialog_show", new() { ["dialog_name"] = dialogType, ["user_level"] = UserLevel });

    /// <param name="appearance">Where it was opened.</param>
    public void TrackBonusWordsDialogShowEvent(string appearance)
    {
        (float progress, int wordsCount) = BonusWordsTask();
        // The fraction is cut, not rounded: 0.5 gives "50" and 0.999 gives "99", so "100" is
        // reached only by a full task. Until BonusWordsTask is set, both numbers go out as "0".
        Aggregator.TrackEvent("bonus_words_dialog_show", new()
        {
            ["appearance"] = appearance,
            ["user_level"] = UserLevel,
            ["progress"] = ((int)(progress * 100)).ToString(),
            ["words_count"] = wordsCount.ToString(),
        });
    }

    public void TrackBonusWordsPrizeReceiveEvent(int wordsCount, IEnumerable<StoreContainer> rewards)
    {
        Dictionary<string, object?> parameters = new() { ["words_count"] = wordsCount.ToString(), ["user_level"] = UserLevel };
        foreach (StoreContainer reward in rewards)
        {
            // The item name is the key. If two rewards share a name, the later amount replaces the
            // earlier. With no rewards the event still goes out, with the two keys above.
            parameters[reward.Type.GetAnalyticsItemName()] = reward.Amount.ToString();
        }
        Aggregator.TrackEvent("bonus_words_prize", parameters);
    }

    public void TrackBonusWordsGetClick() => TrackWithUserLevel("bonus_words_get_click");

    public void TrackBonusWordsDoubleClick() => Aggregator.TrackEvent("extra_words_double_click");

    public void TrackDictionaryDialogShowEvent() => TrackWithUserLevel("dictionary_dialog_show");

    /// <summary>
    /// The level id is null when there is no last crossword; the event is sent all the same.
    /// </summary>
    public void TrackWordDescriptionClick(string locale, string word, bool itsBonusWord) => Aggregator.TrackEvent("word_description", new()
    {
        ["language"] = locale,
        ["word"] = word,
        ["type"] = itsBonusWord ? "bonus_word" : "default",
        ["user_level"] = UserLevel,
        ["unique_level_id"] = LastCrossword?.LevelInfo.CorrectId,
    });

    /// <summary>The player has come to a step of a tutorial.</summary>
    public void TrackGlobalTutorialStep(string stepDescription) =>
        Aggregator.TrackEvent("tutorial_info", new() { ["user_level"] = UserLevel, ["step"] = stepDescription });

    /// <param name="action">"show" or "close".</param>
    /// <param name="element">What it is about.</param>
    public void TrackTutorialBi(string action, string element) =>
        BiProvider?.SendCustomEvent("tutorial", new() { ["action"] = action, ["chain"] = "common", ["element"] = element });

    public void TrackLiteLevelTutorialShowAlphabetHint() => Aggregator.TrackEvent("lite_tutorial_pointer");

    public void TrackSkipAnimationClick() => Aggregator.TrackEvent("skip_animation_click", "user_level", UserLevel);

    public void TrackNoAdsIconClick() => Aggregator.TrackEvent("noads_icon_click", "user_level", AnalyticsDataProvider.user_level);

    /// <summary>
    /// The opening of the dialog and the player's answer share this event, so openings have to be
    /// told apart by the action.
    /// </summary>
    public void TrackRateUsDialogAction(RateUsDialogAction action) =>
        Aggregator.TrackEvent("rate_us_dialog", new() { ["action"] = action.ToLowerName(), ["user_level"] = UserLevel });

    public void TrackExitDialogAction(ExitDialogAction action) =>
        Aggregator.TrackEvent("quit_game_dialog", "action", action.ToLowerName());

    public void TrackPrivacyPolicyClick() => Aggregator.TrackEvent("privacy_policy");

    /// <summary>
    /// Shares its event name with the acceptance below. The parameter name, click_url or accept,
    /// tells which of the two it was.
    /// </summary>
    public void TrackTermsOfUseUrlClickAction(string urlType) => Aggregator.TrackEvent("terms_use", "click_url", urlType);

    public void TrackTermsOfUseAcceptAction() => Aggregator.TrackEvent("terms_use", new() { ["accept"] = "" });

    /// <param name="eventName">Names the switch: <c>sounds_click</c> or <c>music_click</c>.</param>
    public void TrackAudioSwitchEvent(string eventName, bool enabled) =>
        Aggregator.TrackEvent(eventName, new() { ["user_level"] = UserLevel, ["enabled"] = ToText(enabled) });

    public void TrackBackgroundSaveFailEvent(string backgroundId, string errorMessage) => Aggregator.TrackEvent("background_save_fail", new()
    {
        ["user_level"] = UserLevel,
        ["error_message"] = errorMessage,
        ["background_id"] = backgroundId,
    });

    /// <summary>
    /// Gives lower-case words, where bool.ToString() would give "True" and "False". The level and
    /// hint reports use it too, so a change here reaches them as well.
    /// </summary>
    private static string ToText(bool value) => value ? "true" : "false";

    private void TrackWithUserLevel(string eventName) => Aggregator.TrackEvent(eventName, new() { ["user_level"] = UserLevel });
}
