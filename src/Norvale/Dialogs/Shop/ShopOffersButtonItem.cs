/*
 * Shows a set of offers as a single shop row on two ropes, whose button opens the dialog of the
 * currently activated offer. Initialize applies the pictures of the set's ShopButtonView, and
 * SetTitleText writes its texts. The offers of the set are not listed in the row, which is why
 * CreateOffers does nothing.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>Leads from the shop to the running offers.</summary>
public sealed class ShopOffersButtonItem : PlacementOffersSetView
{
    /// <summary>
    /// Distance of each rope from its upper corner; the right one takes it as a negative, to go
    /// inwards as well.
    /// </summary>
    private const float RopeInset = 72;

    private readonly ShopRow _row;
    private readonly OfferTimer _timer;
    private readonly Picture[] _ropes = [MakeRope(Anchor.TopLeft, RopeInset), MakeRope(Anchor.TopRight, -RopeInset)];
    /// <summary>
    /// The row's first pictures, noted before a set replaces them. An entry can be initialized
    /// again for another set, and without these it would keep the pictures of the one before.
    /// </summary>
    private readonly (Art? Plate, Art? Reward, Art? Sticker) _standard;

    public ShopOffersButtonItem()
        : this(new ShopRow("gift-closed", "", " ", Buttons.Price("", Tone.Coral, "play"), OfferTimer.Flat()) { Sticker = new Sticker("") })
    {
    }

    /// <summary>
    /// Takes the row as a parameter so that the same one reaches the base constructor and the
    /// field.
    /// </summary>
    private ShopOffersButtonItem(ShopRow row) : base(null, row)
    {
        (_row, _timer) = (row, row.Find<OfferTimer>()!);
        _row.Add(_ropes);
        _row.Price.Icon!.Art = Assets.Icon("play", 38, Theme.White);
        _row.Price.Clicked += OpenLongTermOffer;
        _standard = (_row.Art, _row.Icon.Art, _row.Sticker!.Art);
    }

    public override object GetKey() => ShopItem.ShopOffersButton;

    public override void Initialize(
        SaleOffersSet saleSet,
        PurchasesCallback purchasesCallback,
        Action<bool, Tween?>? onOfferSuccessPurchase,
        string activatedFromPlacement,
        string placementOfferId)
    {
        base.Initialize(saleSet, purchasesCallback, onOfferSuccessPurchase, activatedFromPlacement, placementOfferId);
        ShopButtonView? look = saleSet.ShopButtonView;
        _row.Art = look?.BackgroundIcon.Value ?? _standard.Plate;
        _row.Icon.Art = look?.RewardIcon.Value ?? _standard.Reward;
        _row.Sticker!.Art = look?.StickerIcon.Value ?? _standard.Sticker;
        _row.Price.Cover = look?.ClickButtonIcon.Value;
        // A configured button picture takes the place of the play icon, and without one the icon
        // comes back.
        _row.Price.Icon!.Active = _row.Price.Cover is null;
        // Ropes have no standard picture, so a set without a look leaves them with none.
        Array.ForEach(_ropes, rope => rope.Art = look?.RopeIcon.Value);
        _timer.Play();
    }

    public override void SetTitleText(SaleOffersSet saleSet)
    {
        ShopButtonView? look = saleSet.ShopButtonView;
        // A set without a look gets empty texts, which also clears those of an earlier set; an
        // empty sticker is hidden.
        _row.Title.Text = look?.TitleText.GetCurrentLanguageText(canReturnDefault: false) ?? "";
        _row.Caption.Text = look?.DescriptionText.GetCurrentLanguageText(canReturnDefault: false) ?? "";
        _row.Sticker!.Caption.Text = look?.StickerText.GetCurrentLanguageText(canReturnDefault: false) ?? "";
        _row.Sticker.Active = _row.Sticker.Caption.Text.Length > 0;
    }

    protected override void CreateOffers(SaleOffersSet saleSet, PurchasesCallback purchasesCallback, string activatedFromPlacement, string placementOfferId)
    {
    }

    /// <summary>It hangs from the entry above.</summary>
    private static Picture MakeRope(Anchor corner, float inset) => new() { Anchor = corner, Position = new Vector2(inset, 8), Size = new Vector2(14, 36) };

    private static void OpenLongTermOffer()
    {
        // Reads the offer at the moment of the press, not the set from Initialize, and does
        // nothing if none is active.
        if (GameSettings.Instance.OffersSettings.CurrentActivatedOffer is { } offer)
        {
            DialogsManager.Instance.ShowPlacementSaleDialog(offer, "", "");
        }
    }
}
