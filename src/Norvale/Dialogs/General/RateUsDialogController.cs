/*
 * Asks for a rating and remembers the answer in local storage. IsDialogAvailable is the test to
 * make before showing: it wants enough progress, no earlier press on the rate button, and the end
 * of the delay that CloseDialog stores. Both buttons track their own choice and then close the
 * dialog.
 */
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using Quenmark.Timewatch;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.Dialogs;

/// <summary>Asks players who have come some way to rate the game, until they have done so.</summary>
public sealed class RateUsDialogController : CardDialogController
{
    /// <summary>
    /// These keys name saved values; under a changed key the earlier answer would not be found.
    /// </summary>
    public const string IsRateUsShownPropertyName = "_IsRateUsShownProperty";
    public const string DelayRateUsBinaryPropertyName = "_DelayRateUsPropertyBinary";
    private const int StarsCount = 5;

    public RateUsDialogController()
    {
        PushButton later = Buttons.Refusal("").Saying("Dialog.RateUs.Close");
        PushButton rate = Buttons.Wide("").Saying("Dialog.RateUs.Confirm");
        later.Clicked += OnLaterClick;
        rate.Clicked += OnRateClick;
        Row stars = new() { Spacing = 24 };
        for (int i = 0; i < StarsCount; i++)
        {
            stars.Add(new Picture(Assets.Icon("star", 76)));
        }
        Card = new DialogCard
        {
            Guide = "guide-happy",
            Children = { stars, new Label(Texts.Body).Saying(LocalizationKeys.DialogRateUsMessageKey), Buttons.Pair(later, rate) },
        };
        Card.Title.Saying(LocalizationKeys.DialogRateUsTitleKey);
    }

    private static RateUsSettings Settings => GameSettings.Instance.RateUsSettings;

    /// <summary>
    /// Despite the name, this turns true with a press on the rate button, not with the showing. It
    /// is stored as 1 or 0.
    /// </summary>
    private static bool IsRateUsShown
    {
        get => DataServices.Local.GetInt(IsRateUsShownPropertyName) > 0;
        set => DataServices.Local.SetInt(IsRateUsShownPropertyName, value ? 1 : 0);
    }

    private static DateTime DelayRateUsDateTime
    {
        get => DataServices.Local.GetDateTime(DelayRateUsBinaryPropertyName);
        set => DataServices.Local.SetDateTime(DelayRateUsBinaryPropertyName, value);
    }

    /// <summary>
    /// The level must be above the setting: with a CompletedLevel of 10, level 10 is too early and
    /// 11 will do. The date test passes from the very moment the delay ends.
    /// </summary>
    public static bool IsDialogAvailable() =>
        GameLevelData.Current.ChaptersUnlockedLevelId > Settings.CompletedLevel
        && !IsRateUsShown
        && Host.Current.Clock.UtcNow >= PlausibleDate.End(DelayRateUsDateTime, Settings.LateTime, Host.Current.Clock.UtcNow);

    public override object GetKey() => DialogType.RateUs;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        AnalyticsController.Instance.TrackRateUsDialogAction(RateUsDialogAction.Show);
        base.ShowDialog(onShowComplete);
    }

    public override void CloseDialog(bool withAnimation)
    {
        // With a LateTime of two days, closing on Monday at noon stores Wednesday at noon.
        DelayRateUsDateTime = Host.Current.Clock.UtcNow + Settings.LateTime;
        AnalyticsController.Instance.TrackRateUsDialogAction(RateUsDialogAction.Close);
        base.CloseDialog(withAnimation);
    }

    public void OnLaterClick()
    {
        AnalyticsController.Instance.TrackRateUsDialogAction(RateUsDialogAction.Later);
        CloseDialog();
    }

    public void OnRateClick()
    {
        // Set at the press, as no later step here reports what the player does on the store page.
        IsRateUsShown = true;
        OpenUrlBrowser.OpenUrl(Settings.AndroidStoreLink);
        AnalyticsController.Instance.TrackRateUsDialogAction(RateUsDialogAction.Rate);
        CloseDialog();
    }
}
