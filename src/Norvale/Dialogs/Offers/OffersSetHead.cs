using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>The title of a set, and how long it is available: until a timer ends, or only now.</summary>
public sealed class OffersSetHead : Column
{
    private readonly Ribbon _titleBackground = Ribbon.ForScreen("");
    private readonly OfferTimer _offerTimer = OfferTimer.Large();
    private readonly Pill _lastChance = new(Plates.InkPill, Texts.Small with { Color = Theme.White }, "", 52, 26);

    public OffersSetHead()
    {
        Spacing = 22;
        _lastChance.Caption.Saying(LocalizationKeys.OffersViewInstantOfferKey);
        Add(_titleBackground, _offerTimer, _lastChance);
    }

    public Label Title => _titleBackground.Caption;

    public void Show(SaleOffersSet set)
    {
        _offerTimer.Active = false;
        _lastChance.Active = !set.IsLongTermOffer;
        if (set.IsLongTermOffer)
        {
            _offerTimer.Play();
        }
        if (set.ViewElements.GetValueOrDefault(ViewElementKeys.DialogTimer)?.Icon?.Value is { } background)
        {
            _offerTimer.Face.Art = _lastChance.Face.Art = background;
        }
    }

    public void StopTimer() => _offerTimer.Stop();
}
