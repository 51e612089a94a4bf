/*
 * Tells the ad networks which level is played, and brings the banner back once no dialog is left
 * and the router wants one. SetAdExtraData, called from Show, drops the old level's data, then
 * calls TellLevel at once or leaves it waiting for OnInitialize. LevelOpenedWithBanner is set in
 * BeforeShow from what the banner view could show then.
 */
using System.Globalization;
using Kiln;
using Norvale.Dialogs;
using Norvale.Services.Ads;

namespace Norvale.Screens;

// Room for a banner below the board, and what the ad networks are told about the level.
public sealed partial class GameScreenController
{
    private const int LongestUniqueId = 15;

    private static readonly HostLocal<bool> OpenedWithBanner = new();

    private readonly GameScreenBannerView _bannerView;

    /// <summary>The board of the last level leaves room for a banner.</summary>
    public static bool LevelOpenedWithBanner
    {
        get => OpenedWithBanner.Value;
        private set => OpenedWithBanner.Value = value;
    }

    protected override void OnDialogClose(BaseDialogController dialog)
    {
        base.OnDialogClose(dialog);
        if (!DialogsManager.Instance.HasActiveDialog() && ScreensRouter.Instance.IsNeedShowedBanner)
        {
            BannerSwitchDialogComponent.ShowBanner();
        }
    }

    private void SetAdExtraData()
    {
        AdsManager ads = AdsManager.Instance;
        ads.CleanLevelExtraData();
        if (ads.IsInitialized)
        {
            TellLevel(true);
        }
        else
        {
            // Removed before it is added, so two levels opened before the ads are ready leave one
            // subscription, not two.
            ads.OnInitialize -= TellLevel;
            ads.OnInitialize += TellLevel;
        }
    }

    private void TellLevel(bool isSuccess)
    {
        AdsManager ads = AdsManager.Instance;
        ads.OnInitialize -= TellLevel;
        ads.SetExtraData(AdExtraDataConst.LevelIdKey, LevelInfo.LevelId.ToString(CultureInfo.InvariantCulture));
        // An id of 15 characters is sent; one of 16, an empty one or null is left out.
        if (LevelInfo.CorrectId is { Length: > 0 and <= LongestUniqueId } id)
        {
            ads.SetExtraData(AdExtraDataConst.UniqueLevelIdKey, id);
        }
    }
}
