using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>Leads from the shop to the running offers.</summary>
public sealed class ShopOffersButtonItem : PlacementOffersSetView
{
    private readonly ShopRow _row;
    private readonly OfferTimer _timer = OfferTimer.Small();
    private readonly Sticker _sticker = new("") { Anchor = Anchor.TopLeft, Position = new System.Numerics.Vector2(104, -20) };

    public ShopOffersButtonItem() : this(new ShopRow("gift-closed", "", " ", Buttons.Price("", Tone.Coral, "play")))
    {
    }

    private ShopOffersButtonItem(ShopRow row) : base(null, row)
    {
        _row = row;
        _row.Header.Add(_timer);
        _row.Add(_sticker);
        _row.Price.Icon!.Art = Assets.Icon("play", 38, Theme.White);
        _row.Price.Clicked += OpenLongTermOffer;
    }

    public override object GetKey() => ShopItem.ShopOffersButton;

    public override void SetTitleText(SaleOffersSet saleSet)
    {
        ShopButtonView look = saleSet.ShopButtonView ?? new ShopButtonView();
        _row.Title.Text = look.TitleText.GetCurrentLanguageText(canReturnDefault: false);
        _row.Caption.Text = look.DescriptionText.GetCurrentLanguageText(canReturnDefault: false);
        _sticker.Caption.Text = look.StickerText.GetCurrentLanguageText(canReturnDefault: false);
        _sticker.Active = _sticker.Caption.Text.Length > 0;
        _row.Art = look.BackgroundIcon.Value ?? _row.Art;
        _row.Icon.Art = look.RewardIcon.Value ?? _row.Icon.Art;
        _timer.Play();
    }

    protected override void CreateOffers(SaleOffersSet saleSet, PurchasesCallback purchasesCallback, string activatedFromPlacement, string placementOfferId)
    {
    }

    private static void OpenLongTermOffer()
    {
        if (GameSettings.Instance.OffersSettings.CurrentActivatedOffer is { } offer)
        {
            DialogsManager.Instance.ShowPlacementSaleDialog(offer, "", "");
        }
    }
}
