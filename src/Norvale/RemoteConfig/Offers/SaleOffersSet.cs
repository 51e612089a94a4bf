using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Dialogs;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>Offers that open together, or one of the game's own dialogs in their place.</summary>
public sealed class SaleOffersSet : SaleOffer
{
    /// <summary>What placements know it by.</summary>
    [NotConvertableInfo] public string? OfferId;

    /// <summary>Names the dialog, when it is not the ordinary one.</summary>
    [NotConvertableInfo] public string? DialogId;

    /// <summary>How the shop shows a running long-term offer.</summary>
    [NotConvertableInfo, HasWebFiles] public ShopButtonView? ShopButtonView;

    [NotConvertableInfo, HasWebFiles] public OffersTitle OffersTitle = new();

    [HasWebFiles] public List<SaleOffer> Offers = [];

    [JsonIgnore]
    public bool IsTwoRowOrMoreOffersSet { get; private set; }

    /// <summary>Once opened, it stays available until its time is over.</summary>
    [JsonIgnore]
    public bool IsLongTermOffer { get; private set; }

    public override void Initialize()
    {
        IsTwoRowOrMoreOffersSet = Offers.Count > 2
            || (Offers.Count == 2 && Offers.Exists(static offer => offer.ViewEnumType == ShopItem.LargeOfferItem));
        IsLongTermOffer = Period is { Duration.Ticks: > 0 };
        DefaultViewElementsHandler.HandleDefaultValues(ViewElements);
        if (!IsLongTermOffer)
        {
            ShopButtonView = null;
            SwitchLoadOff(ViewElementKeys.MainMenuSticker);
        }
        CheckStickers();
        if (ViewEnumType == ShopItem.ShopSalesItem)
        {
            ShopButtonView = null;
            return;
        }
        Offers.ForEach(static offer => offer.Initialize());
    }

    /// <summary>It holds something that is bought only once, and the player has it.</summary>
    public bool IsThereAnyAlreadyPurchasedNonConsumable() => ViewEnumType == ShopItem.ShopSalesItem
        ? HoldsOwnedItem(this)
        : Offers.Exists(static offer => offer.DescriptionPayment?.CurrentPayment?.ProductType == "NonConsumable" && HoldsOwnedItem(offer));

    private static bool HoldsOwnedItem(StoreBundleItem bundle) =>
        bundle.Containers.Exists(static container => PlayerItemHelper.IsNonConsumableAlreadyBought(container.Type));
}
