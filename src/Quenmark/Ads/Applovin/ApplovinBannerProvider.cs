/*
 * Keeps at most one banner, with its owner in CurrentPlacement and its place in _currentPosition;
 * the two are set and cleared together. Create replaces a banner at another position, Show creates
 * one if needed and then shows it, Hide keeps it for a later Show, and Destroy ends it. Show does
 * not go through StartShow, and a refused request gets no result.
 */
using System.Numerics;
using Ads.Abstract;
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Platform.Advertising;

namespace Ads.Applovin;

/// <summary>The banner belongs to the placement that created it, even if another one shows it later.</summary>
public sealed class ApplovinBannerProvider(IAdMediation mediation, string adUnitId) : BaseAdProvider(adUnitId, AdTypes.Banner), IBannerProvider
{
    private readonly IBannerAds _ads = mediation.Banner;
    private AdBannerPosition _currentPosition = AdBannerPosition.None;

    /// <summary>
    /// Loading does not count here: once the service is up, a banner can be asked for.
    /// </summary>
    protected override bool CanShow => mediation.IsInitialized;

    public void Create(IAdPlacement placement, AdBannerPosition position)
    {
        // The same place keeps the banner and its owner, even when another placement asks.
        if (position == _currentPosition)
        {
            return;
        }
        Destroy();
        if (position == AdBannerPosition.None)
        {
            return;
        }
        (CurrentPlacement, _currentPosition) = (placement, position);
        _ads.Create(AdIdentifier, (BannerPlace)position);
        _ads.SetExtraParameter(AdIdentifier, "adaptive_banner", "true");
    }

    public override void Show(IAdPlacement placement) => Show(placement, _currentPosition);

    public void Show(IAdPlacement placement, AdBannerPosition position)
    {
        if (!placement.CanShow)
        {
            return;
        }
        if (position != AdBannerPosition.None && position != _currentPosition)
        {
            Create(placement, position);
        }
        // Null when there is no banner and the position is None; then nothing is shown.
        if (CurrentPlacement is { } current)
        {
            current.OnEventChange(AdEvents.Shown);
            InternalShow(current);
        }
    }

    public void Hide()
    {
        CurrentPlacement?.OnEventChange(AdEvents.Hide);
        _ads.Hide(AdIdentifier);
    }

    public void Destroy()
    {
        // A second call does nothing, and Create relies on that when there is no banner yet.
        if (_currentPosition != AdBannerPosition.None)
        {
            (CurrentPlacement, _currentPosition) = (null, AdBannerPosition.None);
            _ads.Destroy(AdIdentifier);
        }
    }

    public Box GetBannerLayout()
    {
        Box layout = Ask(() => _ads.GetLayout(AdIdentifier), default);
        // The larger height counts: a layout 50 high and an adaptive height of 90 give 90. Each
        // question is guarded alone, so one failure leaves the other answer usable.
        float height = MathF.Max(layout.Size.Y, Ask(() => _ads.GetAdaptiveHeight(-1), 0));
        return new Box(layout.Min, new Vector2(layout.Size.X, height));
    }

    protected override void InternalShow(IAdPlacement placement)
    {
        _ads.SetPlacement(AdIdentifier, placement.Placement);
        _ads.SetCustomData(AdIdentifier, ExtraData);
        _ads.Show(AdIdentifier);
    }

    /// <summary>Without an answer of the service the board just has no room for a banner.</summary>
    private static T Ask<T>(Func<T> question, T otherwise)
    {
        try
        {
            return question();
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            return otherwise;
        }
    }
}
