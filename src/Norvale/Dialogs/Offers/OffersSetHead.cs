/*
 * Heads a set of offers with its title and either a countdown or the last-chance pill. Show can be
 * called again for another set: it chooses the pill, then dresses everything from the
 * configuration, going back to the look kept by the constructor where the set brings none.
 * StopTimer freezes the countdown after a purchase.
 */
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>The title of a set, and how long it is available: until a timer ends, or only now.</summary>
public sealed class OffersSetHead : Column
{
    private readonly Ribbon _titleBackground = Ribbon.ForScreen("");
    private readonly OfferTimer _offerTimer = OfferTimer.Large();
    private readonly Pill _lastChance = new(Plates.InkPill, Texts.Small with { Color = Theme.White }, "", 52, 26);
    /// <summary>
    /// The ribbon's own art, kept because Show overwrites it.
    /// </summary>
    private readonly Art? _cloth;
    private readonly TextStyle _titleStyle;

    public OffersSetHead()
    {
        (_cloth, _titleStyle) = (_titleBackground.Art, Title.Style);
        Spacing = 22;
        _lastChance.Caption.Saying(LocalizationKeys.OffersViewInstantOfferKey);
        Add(_titleBackground, _offerTimer, _lastChance);
    }

    public Label Title => _titleBackground.Caption;

    public void Show(SaleOffersSet set)
    {
        // Play turns it on again only if an offer timer runs, so a long-term set without one shows
        // neither pill.
        _offerTimer.Active = false;
        _lastChance.Active = !set.IsLongTermOffer;
        if (set.IsLongTermOffer)
        {
            _offerTimer.Play();
        }
        OffersTitle look = set.OffersTitle;
        _titleBackground.Art = look.TitleBackgroundIcon.Value ?? _cloth;
        // The set's own timer icon wins, then the one of its title, then the plain pill.
        _offerTimer.Face.Art = _lastChance.Face.Art =
            set.ViewElements.GetValueOrDefault(ViewElementKeys.DialogTimer)?.Icon?.Value ?? look.TimerBackgroundIcon.Value ?? Plates.InkPill;
        _offerTimer.Caption.Color = ColorOr(look.TimerTextColor, Theme.White);
        // Built on the kept style, so the gradient of an earlier set doesn't linger. With a null
        // top colour and a bottom one given, the gradient starts from the standard top colour.
        Title.Style = string.IsNullOrEmpty(look.TitleTextTopColor ?? look.TitleTextBottomColor) ? _titleStyle : _titleStyle with
        {
            Gradient = new CornerColors(
                ColorOr(look.TitleTextTopColor, OffersDataConsts.TitleTextTopColorDefault),
                ColorOr(look.TitleTextBottomColor, OffersDataConsts.TitleTextBottomColorDefault)),
        };
    }

    public void StopTimer() => _offerTimer.Stop();

    private static SkiaSharp.SKColor ColorOr(string? text, SkiaSharp.SKColor standard) => string.IsNullOrEmpty(text) ? standard : text.ToColor();
}
