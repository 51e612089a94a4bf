/*
 * Names the keys of SaleOffer.ViewElements, through which SaleOffer finds the icon of an element.
 * The strings have to match the keys in the configuration exactly, including case; after a change
 * of value, configured elements under the old key would no longer be found.
 */
namespace Norvale.RemoteConfig;

/// <summary>The elements that an offer may dress.</summary>
public static class ViewElementKeys
{
    public const string ShopBackground = "ShopBackground";
    public const string DialogBackground = "DialogBackground";
    public const string ShopAdditionalBackground = "ShopAdditionalBackground";
    public const string DialogAdditionalBackground = "DialogAdditionalBackground";
    public const string ShopSingleReward = "ShopSingleReward";
    public const string ShopMultipleReward = "ShopMultipleReward";
    public const string DialogMultipleReward = "DialogMultipleReward";
    public const string ShopButton = "ShopButton";
    public const string DialogButton = "DialogButton";
    public const string ShopOldPrice = "ShopOldPrice";
    public const string DialogOldPrice = "DialogOldPrice";
    public const string ShopTitle = "ShopTitle";
    public const string DialogTitle = "DialogTitle";
    public const string ShopDescription = "ShopDescription";
    /// <summary>
    /// This sticker, the dialog's and the extra one load no picture unless the configuration gives
    /// them a source.
    /// </summary>
    public const string ShopSticker = "ShopSticker";
    public const string DialogSticker = "DialogSticker";
    public const string ShopExtraSticker = "ShopExtraSticker";
    public const string ShopProfit = "ShopProfit";
    public const string ShopBonusCoins = "ShopBonusCoins";
    public const string DialogCloseButton = "DialogCloseButton";
    public const string ShopTimer = "ShopTimer";
    public const string DialogTimer = "DialogTimer";
    /// <summary>
    /// Loading is switched off for sets that are not long-term, and for small, large and
    /// disable-ads offers.
    /// </summary>
    public const string MainMenuSticker = "MainMenuSticker";
}
