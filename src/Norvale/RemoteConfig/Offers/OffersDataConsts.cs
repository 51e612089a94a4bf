/*
 * Holds the fallback look of offers: picture names, text widths, slice borders, colours and
 * gradients. OffersTitle and ShopButtonView hand the picture names to their SpriteWebFile fields
 * as they are created, and SaleOffer.Initialize picks among the reward and background names by the
 * offer's view type. The names are compile-time constants, while borders, colours and gradients
 * are built once, when the class is initialised. That initialisation runs from top to bottom, so a
 * field that is built from another one has to stand below it.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;
using SkiaSharp;

namespace Norvale.RemoteConfig;

/// <summary>How offers look where nothing else is configured.</summary>
public static class OffersDataConsts
{
    public const string TitleBackgroundDefaultSource = "dialog_header_ribbon_yellow";
    /// <summary>
    /// The same picture as the title background above; the two constants are independent, so
    /// changing one leaves the other as it is.
    /// </summary>
    public const string TitleDefaultSource = "dialog_header_ribbon_yellow";
    public const string TimerBackgroundDefaultSource = "TimerBackground";
    public const string ButtonCloseDefaultSource = "dialog_button_close_yellow";
    public const string CustomSaleMainBackgroundDefaultSource = "CustomSaleMainBackgroundDefault";
    public const string CustomSaleStickerIconDefaultSource = "CustomSaleStickerIconDefault";
    public const string CustomSaleProductPanelDefaultSource = "CustomSaleProductPanelDefault";
    public const string CustomSaleRewardDefaultSource = "CustomSaleRewardDefault";
    public const string CustomSaleRibbonDefaultSource = "CustomSaleRibbonDefault";
    public const string CustomSaleTimerBackgroundDefaultSource = "CustomSaleTimerBackgroundDefault";
    public const string BackgroundDefaultSource = "StoreBackgroundWhiteNew";
    public const string AdditionalBackgroundDefaultSource = "StoreBottomBackgroundBlueNew";
    public const string StickerIconDefaultSource = "StoreStickerRed";
    public const string ExtraStickerIconDefaultSource = "OfferExtraSticker";
    public const string SmallItemRewardDefaultSource = "OneCoin";
    public const string LargeItemRewardDefaultSource = "StoreBigOffer_BigPileOfCoins";
    /// <summary>
    /// Small and large offers share one background picture today, yet SaleOffer.Initialize chooses
    /// between the two constants, so each size can be changed alone.
    /// </summary>
    public const string SmallCoinsBackgroundDefaultSource = "StoreCoinsBackgroundBlue";
    public const string LargeCoinsBackgroundDefaultSource = "StoreCoinsBackgroundBlue";
    public const string ShopSalesBackgroundDefaultSource = "frame_yellow";
    public const string RopeDefaultSource = "OfferRopeDefault";
    public const string ButtonDefaultSource = "StoreButtonGreen";
    public const string ShopButtonStickerIconDefaultSource = "OfferShopButtonStickerIconDefault";
    public const string ShopButtonRewardDefaultSource = "OfferShopButtonRewardDefault";
    public const string ShopButtonClickButtonDefaultSource = "OfferShopButtonClickButtonDefault";
    public const string ShopButtonProductPanelDefaultSource = "OfferShopButtonProductPanelDefault";
    public const string MainMenuStickerDefaultSource = "MainMenuStickerDefault";

    public const float OffersTextWidth = 0.241f;
    public const float MultipleRewardTextWidth = 0.35f;
    public const float BoldTextWidth = 0.4f;

    public static readonly Vector4 SlicedOfferBackgroundBorder = new(34, 28, 34, 23);
    public static readonly Vector4 SlicedOfferAdditionalBackgroundBorder = new(45, 30, 45, 20);
    public static readonly Vector4 SlicedMultipleRewardBackgroundBorder = new(33, 29, 33, 27);
    public static readonly Vector4 SlicedButtonBorder = new(32, 33, 32, 23);
    /// <summary>
    /// The constructor with one argument fills all four components, so this border is 60 on each
    /// side, unlike the uneven ones above.
    /// </summary>
    public static readonly Vector4 SlicedShopButtonBorder = new(60);
    public static readonly Vector4 SlicedShopTitleBorder = new(60);

    public static readonly SKColor CustomSaleTitleTextColorDefault = "#FFFFFFFF".ToColor();
    public static readonly SKColor RewardedAdditionalTextColorDefault = "#FFFFFF".ToColor();
    public static readonly SKColor RewardedAdditionalTextOutlineColorDefault = "#136B9A".ToColor();
    public static readonly SKColor ButtonTextColorDefault = "#FFFFFF".ToColor();
    public static readonly SKColor ButtonTextOutlineColorDefault = "#2B9201".ToColor();
    public static readonly SKColor PriceOutlineColorDefault = "#68229F".ToColor();
    public static readonly SKColor HintsCountTextColorDefault = "#FFFFFF".ToColor();
    public static readonly SKColor HintsCountTextOutlineColorDefault = "#136B9A".ToColor();
    public static readonly SKColor StickerTextColorDefault = "#FFFFFF".ToColor();
    public static readonly SKColor StickerTextOutlineColorDefault = "#2080C7".ToColor();
    public static readonly SKColor BonusCoinsTextColorDefault = "#6F8FAB".ToColor();
    /// <summary>
    /// Equal to the text colour above, so with both defaults the outline does not stand out from
    /// the letters.
    /// </summary>
    public static readonly SKColor BonusCoinsTextOutlineColorDefault = "#6F8FAB".ToColor();
    public static readonly SKColor TitleTextTopColorDefault = "#FEED3AFF".ToColor();
    public static readonly SKColor TitleTextBottomColorDefault = "#FFB713FF".ToColor();
    public static readonly SKColor TimerTextColorDefault = "#A84025".ToColor();

    /// <summary>
    /// Both ends take the same colour, so this default gradient looks flat. It reads a field
    /// declared above; moved before that field, it would be built from an empty SKColor.
    /// </summary>
    public static readonly CornerColors CustomSaleTitleTextVerticalGradientDefault =
        Vertical(CustomSaleTitleTextColorDefault, CustomSaleTitleTextColorDefault);
    /// <summary>
    /// Runs from the top colour to the bottom colour, and must stay below both fields because
    /// static initialisers run in textual order.
    /// </summary>
    public static readonly CornerColors TitleTextBottomVerticalGradientDefault = Vertical(TitleTextTopColorDefault, TitleTextBottomColorDefault);

    /// <summary>
    /// Gives the first two corners the top colour and the last two the bottom colour, so the colour
    /// changes only from top to bottom.
    /// </summary>
    private static CornerColors Vertical(SKColor top, SKColor bottom) => new(top, top, bottom, bottom);
}
