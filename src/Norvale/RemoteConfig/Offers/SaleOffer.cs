/*
 * Describes one purchasable bundle and completes its look after loading. Initialize lets the
 * handler fill in default elements, then disables picture loading where the view type does not
 * call for it, and last sets fallback pictures by view type. The helpers reach an icon through
 * IconOf and pass over elements that have none. SaleOffersSet builds on the protected helpers with
 * an Initialize of its own.
 */
using Newtonsoft.Json;
using Norvale.Dialogs;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A bundle with a look of its own.</summary>
public class SaleOffer : StoreBundleItem
{
    /// <summary>
    /// These load a picture only when the configuration names one; CheckStickers switches loading
    /// off for those with an empty Source.
    /// </summary>
    private static readonly string[] StickersOfTheirOwn =
        [ViewElementKeys.ShopSticker, ViewElementKeys.DialogSticker, ViewElementKeys.ShopExtraSticker];

    /// <summary>How often it can be bought each time it opens.</summary>
    [NotConvertableInfo] public int BuyCount;

    /// <summary>
    /// What is left of BuyCount: refilled by OffersSettings.SetupAvailableBuyCount when the set
    /// opens, and lowered by one with each purchase.
    /// </summary>
    [NotConvertableInfo] public int BuyCountAvailable;

    /// <summary>The name of a <see cref="ShopItem"/>.</summary>
    [NotConvertableInfo] public string? ViewType;

    /// <summary>The look by element (see <see cref="ViewElementKeys"/>).</summary>
    [NotConvertableInfo, HasWebFiles] public Dictionary<string, ViewElement> ViewElements = [];

    [JsonIgnore, NotConvertableInfo] public DefaultViewElementsHandler DefaultViewElementsHandler = new();

    [JsonIgnore, NotConvertableInfo] public WebFilesContainer? WebFilesContainer;

    /// <summary>
    /// Parsed anew on each read. A missing or unknown name gives None instead of an exception.
    /// </summary>
    [JsonIgnore]
    public ShopItem ViewEnumType => ViewType is not null && EnumExtensions<ShopItem>.HasEnumType(ViewType)
        ? EnumExtensions<ShopItem>.GetEnumType(ViewType)
        : ShopItem.None;

    /// <summary>Completes the look. Ask for it once the configuration is applied.</summary>
    public virtual void Initialize()
    {
        // Has to come first: the steps below change only icons that are already in ViewElements.
        DefaultViewElementsHandler.HandleDefaultValues(ViewElements);
        if (ViewEnumType is ShopItem.ShopDisableAdsItem or ShopItem.SmallOfferItem)
        {
            SwitchLoadOff(ViewElementKeys.MainMenuSticker, ViewElementKeys.ShopMultipleReward, ViewElementKeys.DialogMultipleReward);
        }
        else if (ViewEnumType == ShopItem.LargeOfferItem)
        {
            SwitchLoadOff(ViewElementKeys.MainMenuSticker);
        }
        CheckStickers();
        // Sets only the fallback, not the configured source. View types other than the small and
        // the large offer get an empty name.
        SetDefaultPicture(ViewElementKeys.ShopSingleReward, ViewEnumType switch
        {
            ShopItem.SmallOfferItem => OffersDataConsts.SmallItemRewardDefaultSource,
            ShopItem.LargeOfferItem => OffersDataConsts.LargeItemRewardDefaultSource,
            _ => "",
        });
        // The shop and the dialog share this background for multiple rewards, so it is chosen once
        // and set on both.
        string background = ViewEnumType switch
        {
            ShopItem.SmallOfferItem => OffersDataConsts.SmallCoinsBackgroundDefaultSource,
            ShopItem.LargeOfferItem => OffersDataConsts.LargeCoinsBackgroundDefaultSource,
            ShopItem.ShopSalesItem => OffersDataConsts.ShopSalesBackgroundDefaultSource,
            _ => "",
        };
        SetDefaultPicture(ViewElementKeys.ShopMultipleReward, background);
        SetDefaultPicture(ViewElementKeys.DialogMultipleReward, background);
    }

    /// <summary>An element without a picture of its own on the web loads none.</summary>
    public void CheckIconSource(string elementKey)
    {
        // Matches only an existing icon whose Source is null or empty; a missing element or icon
        // is left alone.
        if (IconOf(elementKey) is { Source: null or "" } icon)
        {
            icon.FileLoadDisabled = true;
        }
    }

    protected void CheckStickers() => Array.ForEach(StickersOfTheirOwn, CheckIconSource);

    protected void SwitchLoadOff(params ReadOnlySpan<string> elementKeys)
    {
        foreach (string key in elementKeys)
        {
            IconOf(key)?.FileLoadDisabled = true;
        }
    }

    private void SetDefaultPicture(string elementKey, string source) => IconOf(elementKey)?.DefaultSource = source;

    /// <summary>
    /// Null when the element is missing or has no icon. Callers rely on this and skip the
    /// assignment through the null-conditional operator.
    /// </summary>
    private SpriteWebFile? IconOf(string elementKey) => ViewElements.GetValueOrDefault(elementKey)?.Icon;
}
