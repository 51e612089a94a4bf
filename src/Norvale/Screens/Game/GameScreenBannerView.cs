using System.Numerics;
using Ads.Interfaces;
using Kiln;
using Norvale.Services.Ads;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>Keeps the lower edge free: for what the system needs there, and for a banner or a little air.</summary>
/// <param name="setInset">Gives what stands above it that much room below.</param>
public sealed class GameScreenBannerView(Action<float> setInset)
{
    public const float WithoutBannerBottomOffset = 39;

    private IAdPlacement? _placement;
    private bool _hasBanner;
    private Vector2 _window;

    /// <summary>In canvas units.</summary>
    public static Vector2 BannerSize => CanvasScaler.Instance.GetBannerSize(AdsManager.Instance.Banner?.GetBannerLayout().Size ?? Vector2.Zero);

    public void Setup(out bool canShowBanner)
    {
        _placement ??= AdsManager.Instance.GetPlacement(AdConst.BannerGameScreen)!;
        Calculate(out canShowBanner);
    }

    public void Calculate(out bool canShowBanner)
    {
        canShowBanner = _hasBanner = _placement?.CanShow == true;
        MakeRoom();
    }

    /// <summary>A banner keeps its size while the game grows and shrinks with the window.</summary>
    public void FollowWindow()
    {
        if (_window != Host.Current.Pixels)
        {
            MakeRoom();
        }
    }

    private void MakeRoom()
    {
        _window = Host.Current.Pixels;
        setInset(MathF.Round(CanvasScaler.Instance.SafeArea.OffsetBottom + (_hasBanner ? BannerSize.Y : WithoutBannerBottomOffset)));
    }
}
