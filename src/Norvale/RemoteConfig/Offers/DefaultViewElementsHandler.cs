/*
 * Fills the gaps in an offer's configured look. HandleDefaultValues walks through a table of
 * standard elements: a key the offer lacks gets the standard element itself, and one it has goes
 * to Complete, which fills only what is unset. No copies are made, so an offer and its handler
 * share these objects, and a handler used for two offers would tie their looks together.
 */
using System.Numerics;
using QuenMark.Utils.WebFileLoader;
using static Norvale.RemoteConfig.OffersDataConsts;

namespace Norvale.RemoteConfig;

/// <summary>The look of an offer that configures none. Each offer has elements of its own, for their pictures load one by one.</summary>
public sealed class DefaultViewElementsHandler
{
    /// <summary>
    /// The keys here decide which elements an offer is sure to have afterwards; elements under
    /// other keys are left as they are.
    /// </summary>
    private readonly Dictionary<string, ViewElement> _defaults = new()
    {
        [ViewElementKeys.ShopBackground] = With(BackgroundDefaultSource, SlicedOfferBackgroundBorder),
        [ViewElementKeys.DialogBackground] = With(BackgroundDefaultSource, SlicedOfferBackgroundBorder),
        [ViewElementKeys.ShopAdditionalBackground] = With(AdditionalBackgroundDefaultSource, SlicedOfferAdditionalBackgroundBorder),
        [ViewElementKeys.DialogAdditionalBackground] = With(AdditionalBackgroundDefaultSource, SlicedOfferAdditionalBackgroundBorder),
        [ViewElementKeys.ShopSingleReward] = WithoutPicture(),
        [ViewElementKeys.ShopMultipleReward] = With(null, SlicedMultipleRewardBackgroundBorder),
        [ViewElementKeys.DialogMultipleReward] = With(null, SlicedMultipleRewardBackgroundBorder),
        [ViewElementKeys.ShopButton] = With(ButtonDefaultSource, SlicedButtonBorder),
        [ViewElementKeys.DialogButton] = With(ButtonDefaultSource, SlicedButtonBorder),
        [ViewElementKeys.ShopOldPrice] = WithoutPicture(),
        [ViewElementKeys.DialogOldPrice] = WithoutPicture(),
        [ViewElementKeys.ShopTitle] = With(TitleDefaultSource, SlicedShopTitleBorder),
        [ViewElementKeys.DialogTitle] = With(TitleDefaultSource, SlicedShopTitleBorder),
        [ViewElementKeys.ShopDescription] = WithoutPicture(),
        [ViewElementKeys.ShopSticker] = With(StickerIconDefaultSource),
        [ViewElementKeys.DialogSticker] = With(StickerIconDefaultSource),
        [ViewElementKeys.ShopExtraSticker] = With(ExtraStickerIconDefaultSource),
        [ViewElementKeys.ShopProfit] = WithoutPicture(),
        [ViewElementKeys.ShopBonusCoins] = WithoutPicture(),
        [ViewElementKeys.DialogCloseButton] = With(ButtonCloseDefaultSource),
        [ViewElementKeys.ShopTimer] = With(TimerBackgroundDefaultSource),
        [ViewElementKeys.DialogTimer] = With(TimerBackgroundDefaultSource),
        [ViewElementKeys.MainMenuSticker] = With(MainMenuStickerDefaultSource),
    };

    /// <summary>Adds the elements that are missing, and to each element what it lacks.</summary>
    public void HandleDefaultValues(Dictionary<string, ViewElement> elements)
    {
        foreach ((string key, ViewElement standard) in _defaults)
        {
            // A key that is configured with null counts as missing and gets the standard element.
            if (elements.TryGetValue(key, out ViewElement? element) && element is not null)
            {
                Complete(element, standard);
            }
            else
            {
                elements[key] = standard;
            }
        }
    }

    private static void Complete(ViewElement element, ViewElement standard)
    {
        element.TextColor ??= standard.TextColor;
        element.TextOutlineColor ??= standard.TextOutlineColor;
        element.Text ??= standard.Text;
        // An element without an icon takes over the standard's icon object, and the steps below
        // then change nothing, as they compare that icon with itself. An icon of its own stays and
        // is only completed.
        element.Icon ??= standard.Icon;
        if (element.Icon is not { } icon)
        {
            return;
        }
        // Only source and border are filled in. FileLoadDisabled is not carried over, so a
        // configured icon can load even where the standard has no picture.
        icon.DefaultSource ??= standard.Icon?.DefaultSource;
        // A border shorter than about 0.00001 counts as not given, which avoids an exact
        // comparison of floats. So (0, 0, 0, 0) gets the standard border, while (1, 0, 0, 0) has a
        // squared length of 1 and stays.
        if (icon.BorderForSlice.LengthSquared() < 1e-10f)
        {
            icon.BorderForSlice = standard.Icon?.BorderForSlice ?? Vector4.Zero;
        }
    }

    /// <summary>
    /// The picture may be null while the border is given, as for the multiple rewards: the border
    /// then serves a configured picture that names none.
    /// </summary>
    private static ViewElement With(string? picture, Vector4 border = default) => new() { Icon = new SpriteWebFile(picture, border) };

    /// <summary>
    /// The icon exists but is barred from loading, so nothing waits for a picture that was never
    /// named.
    /// </summary>
    private static ViewElement WithoutPicture() => new() { Icon = new SpriteWebFile { FileLoadDisabled = true } };
}
