/*
 * Hides and shows the shared banner for dialogs, asking the screen router first in TryShowBanner.
 */
using Ads.Enums;
using Kiln;
using Norvale.Screens;

namespace Norvale.Services.Ads;

/// <summary>On a dialog: no banner while it is on top.</summary>
public sealed class BannerSwitchDialogComponent : Trait
{
    public bool IsNeedShowBanner => ScreensRouter.Instance.IsNeedShowedBanner;

    public void TryShowBanner()
    {
        if (IsNeedShowBanner)
        {
            ShowBanner();
        }
    }

    /// <summary>
    /// Shows without asking the router. BottomCenter was given in AdsManager.CreateBanner; here no
    /// position is named.
    /// </summary>
    public static void ShowBanner() =>
        AdsManager.Instance.Banner?.Show(AdsManager.Instance.GetPlacement(AdConst.BannerGameScreen)!, AdBannerPosition.None);

    public void TryHideBanner() => HideBanner();

    public static void HideBanner() => AdsManager.Instance.Banner?.Hide();
}
