using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>The offer to buy the game free of ads.</summary>
[RemoteConfigSetting("nv_no_ads_promo_settings", LocalePath = "Store")]
public sealed class NoAdsPromoSettings : BaseRemoteConfigSettingsGeneric<NoAdsPromoSettings>
{
    [Required] public bool Enabled;

    /// <summary>Whether its sticker stays on the main screen.</summary>
    [Required] public bool ShowStickerIcon;

    [Required, HasWebFiles] public SaleOffer FirstPaymentItem = new();

    protected override Task UpdateInternal()
    {
        FirstPaymentItem.Initialize();
        FirstPaymentItem.LoadAdditionalFiles($"{Key}: The offer does not show its price");
        return Task.CompletedTask;
    }
}
