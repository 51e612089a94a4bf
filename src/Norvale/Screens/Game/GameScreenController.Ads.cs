using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.Services.Ads;
using QuenMark.Utils;

namespace Norvale.Screens;

// Room for a banner below the board, and what the ad networks are told about the level.
public sealed partial class GameScreenController
{
    private const int LongestUniqueId = 15;

    private static readonly HostLocal<bool> OpenedWithBanner = new();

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

    /// <summary>What the system keeps of the lower edge, and the banner or a little air.</summary>
    private static float FindBottomInset()
    {
        float banner = LevelOpenedWithBanner
            ? CanvasScaler.Instance.GetBannerSize(AdsManager.Instance.Banner?.GetBannerLayout().Size ?? Vector2.Zero).Y
            : WithoutBannerBottomOffset;
        return MathF.Round(CanvasScaler.Instance.SafeArea.OffsetBottom + banner);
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
            ads.OnInitialize -= TellLevel;
            ads.OnInitialize += TellLevel;
        }
    }

    private void TellLevel(bool isSuccess)
    {
        AdsManager ads = AdsManager.Instance;
        ads.OnInitialize -= TellLevel;
        ads.SetExtraData(AdExtraDataConst.LevelIdKey, LevelInfo.LevelId.ToString(CultureInfo.InvariantCulture));
        if (LevelInfo.CorrectId is { Length: > 0 and <= LongestUniqueId } id)
        {
            ads.SetExtraData(AdExtraDataConst.UniqueLevelIdKey, id);
        }
    }
}
