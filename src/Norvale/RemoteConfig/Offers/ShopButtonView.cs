/*
 * Pairs each picture of the button with a default from OffersDataConsts; SaleOffersSet.Initialize
 * drops the whole object for sets that are not long-term or are a ShopSalesItem.
 */
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>The shop's button for the long-term offer that is running.</summary>
public sealed class ShopButtonView
{
    public SpriteWebFile BackgroundIcon = new(OffersDataConsts.ShopButtonProductPanelDefaultSource, OffersDataConsts.SlicedShopButtonBorder);

    public SpriteWebFile StickerIcon = new(OffersDataConsts.ShopButtonStickerIconDefaultSource);

    public SpriteWebFile RewardIcon = new(OffersDataConsts.ShopButtonRewardDefaultSource);

    public SpriteWebFile ClickButtonIcon = new(OffersDataConsts.ShopButtonClickButtonDefaultSource);

    public SpriteWebFile RopeIcon = new(OffersDataConsts.RopeDefaultSource);

    public LocaleContainer? TitleText;

    public LocaleContainer? DescriptionText;

    public LocaleContainer? StickerText;
}
