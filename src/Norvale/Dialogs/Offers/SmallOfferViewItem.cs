/*
 * Builds the row of an offer with a single kind of item: its summed amount, a picture, an optional
 * configured title, and the profit tag and sticker in the header.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>An amount of a single item.</summary>
public sealed class SmallOfferViewItem : OfferViewItem
{
    private const int ManyCoins = 500;

    private ShopRow? _row;

    public override object GetKey() => ShopItem.SmallOfferItem;

    /// <summary>
    /// The argument does not matter, since there is just one picture. Before MakeContent has run,
    /// the centre of the whole item stands in.
    /// </summary>
    public override Vector2 GetPlayerItemPosition(PlayerItem item) => _row?.Icon.WorldCenter ?? WorldCenter;

    protected override Node MakeContent(SaleOffer offer)
    {
        PlayerItem reward = SingleRewardPlayerItem;
        int sum = offer.Containers.Where(item => item.Type == reward).Sum(static item => item.Amount);
        string amount = Numbers.Write(sum);
        ViewElement? titleElement = Find(ViewElementKeys.ShopTitle, ViewElementKeys.DialogTitle);
        string title = titleElement?.Text.GetCurrentLanguageText(canReturnDefault: false) ?? "";
        // 500 coins get the stack, 499 the usual icon of the item.
        string icon = reward == PlayerItem.Coins && sum >= ManyCoins ? "coins-stack" : GameSettingsService.Get.PlayerItemsMap[reward].IconName;
        // Without a title in the current language the amount takes its place; with one, the amount
        // moves behind it as "+250".
        _row = title.Length == 0 ? MakeRow(icon, amount, "") : MakeRow(icon, title, $"+{amount}");
        _row.Title.Dress(titleElement);
        DressTitle(_row.Header);
        AddIfThere(_row.Header, MakeProfitTag());
        AddIfThere(_row.Header, MakeExtraSticker());
        return _row;
    }
}
