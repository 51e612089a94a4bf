/*
 * Shows and hides the banner of the game screen. ShowBanner decides afresh each time and records
 * the outcome in IsNeedShowedBanner, which is false on every other path. ShowBannerAfterDialogs
 * puts that decision off while a dialog is open.
 */
using Ads.Enums;
using Ads.Interfaces;
using Norvale.Dialogs;
using Norvale.Services.Ads;

namespace Norvale.Screens;

public sealed partial class ScreensRouter
{
    /// <summary>Whoever hid the banner of the game screen shows it again only then.</summary>
    public bool IsNeedShowedBanner { get; private set; }

    private void HideBanner()
    {
        IsNeedShowedBanner = false;
        BannerSwitchDialogComponent.HideBanner();
    }

    /// <summary>Only a level that was opened with room for a banner has one.</summary>
    private void ShowBanner()
    {
        IsNeedShowedBanner = false;
        if (CurrentScreen != AppScreenType.Game)
        {
            return;
        }
        // Reached only on the game screen. The level must have been opened with a banner, a banner
        // must exist, and the placement must allow it.
        IAdPlacement placement = AdsManager.Instance.GetPlacement(AdConst.BannerGameScreen)!;
        IsNeedShowedBanner = GameScreenController.LevelOpenedWithBanner && AdsManager.Instance.Banner is not null && placement.CanShow;
        if (IsNeedShowedBanner)
        {
            AdsManager.Instance.Banner!.Show(placement, AdBannerPosition.BottomCenter);
        }
    }

    private void ShowBannerAfterDialogs()
    {
        if (!DialogsManager.Instance.HasActiveDialog())
        {
            ShowBanner();
            return;
        }
        IsNeedShowedBanner = false;
        DialogsManager.Instance.OnAllDialogsClosed += ShowBannerOnAllDialogsClosed;
    }

    /// <summary>
    /// Unsubscribes first, so one wait leads to one attempt. The screen may have changed meanwhile,
    /// which ShowBanner checks again.
    /// </summary>
    private void ShowBannerOnAllDialogsClosed()
    {
        DialogsManager.Instance.OnAllDialogsClosed -= ShowBannerOnAllDialogsClosed;
        ShowBanner();
    }
}
