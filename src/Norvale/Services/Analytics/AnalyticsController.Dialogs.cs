using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>What the player opens and taps outside the crossword.</summary>
public sealed partial class AnalyticsController
{
    public enum RateUsDialogAction
    {
        Show = 0,
        Rate = 1,
        Later = 2,
        Close = 3,
    }

    public enum ExitDialogAction
    {
        Show = 0,
        Cancel = 1,
        Quit = 2,
    }

    public void TrackScreen(AppScreenType appScreenType) => Aggregator.TrackEvent($"screen_open_{appScreenType.ToLowerName()}");

    public void TrackShowDialog(string dialogType) =>
        Aggregator.TrackEvent("dialog_show", new() { ["dialog_name"] = dialogType, ["user_level"] = UserLevel });

    public void TrackBonusWordsGetClick() => TrackWithUserLevel("bonus_words_get_click");

    public void TrackBonusWordsDoubleClick() => Aggregator.TrackEvent("extra_words_double_click");

    public void TrackDictionaryDialogShowEvent() => TrackWithUserLevel("dictionary_dialog_show");

    /// <summary>The player has come to a step of a tutorial.</summary>
    public void TrackGlobalTutorialStep(string stepDescription) =>
        Aggregator.TrackEvent("tutorial_info", new() { ["user_level"] = UserLevel, ["step"] = stepDescription });

    public void TrackLiteLevelTutorialShowAlphabetHint() => Aggregator.TrackEvent("lite_tutorial_pointer");

    public void TrackSkipAnimationClick() => Aggregator.TrackEvent("skip_animation_click", "user_level", UserLevel);

    public void TrackNoAdsIconClick() => Aggregator.TrackEvent("noads_icon_click", "user_level", AnalyticsDataProvider.user_level);

    public void TrackRateUsDialogAction(RateUsDialogAction action) =>
        Aggregator.TrackEvent("rate_us_dialog", new() { ["action"] = action.ToLowerName(), ["user_level"] = UserLevel });

    public void TrackExitDialogAction(ExitDialogAction action) =>
        Aggregator.TrackEvent("quit_game_dialog", "action", action.ToLowerName());

    public void TrackPrivacyPolicyClick() => Aggregator.TrackEvent("privacy_policy");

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

    private static string ToText(bool value) => value ? "true" : "false";

    private void TrackWithUserLevel(string eventName) => Aggregator.TrackEvent(eventName, new() { ["user_level"] = UserLevel });
}
