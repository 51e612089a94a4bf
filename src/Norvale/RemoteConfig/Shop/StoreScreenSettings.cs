/*
 * Holds the shop's bundles as configured and, beside them, the list of those that can be shown. A
 * new configuration is checked first; UpdateInternal then builds the second list from the first
 * and prepares its bundles.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Norvale.Dialogs;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>What the shop sells, in the order of its list.</summary>
[RemoteConfigSetting("nv_store_screen_settings", LocalePath = "Store")]
public sealed class StoreScreenSettings : BaseRemoteConfigSettingsGeneric<StoreScreenSettings>
{
    [Required] public List<SaleOffer> BundleItems = [];

    /// <summary>Those that the shop knows how to show.</summary>
    [JsonIgnore, HasWebFiles] public List<SaleOffer> ValidatedBundleItems = [];

    internal override IEnumerable<string> FindSlips() => BundleItems
        .Where(static bundle => bundle.ViewEnumType == ShopItem.None)
        .Select(static bundle => $"'{bundle.Id}' is not in the shop. There is no ViewType '{bundle.ViewType}'.");

    protected override bool IsConfigValidInternal(StoreScreenSettings config, List<string> errors)
    {
        // An empty list is refused too, because TrueForAll is true for it. One bundle with a known
        // ViewType is enough to pass; the others are named by FindSlips and left out by
        // UpdateInternal.
        if (config.BundleItems.TrueForAll(static bundle => bundle.ViewEnumType == ShopItem.None))
        {
            errors.Add("The shop needs something to sell, with a ViewType that it can show.");
            return false;
        }
        // Covers all bundles, so a fault in one that would not be shown also refuses the
        // configuration.
        return ConfigSettingsDataValidator.Validate(config.BundleItems, errors, nameof(BundleItems), needCheckContainers: true, needCheckPrice: true);
    }

    protected override Task UpdateInternal()
    {
        // BundleItems itself stays whole, and only the bundles kept here are initialized and load
        // their files.
        ValidatedBundleItems = BundleItems.FindAll(static bundle => bundle.ViewEnumType != ShopItem.None);
        foreach (SaleOffer bundle in ValidatedBundleItems)
        {
            bundle.Initialize();
            bundle.LoadAdditionalFiles($"{Key}: '{bundle.Id}' is not in the shop");
        }
        return Task.CompletedTask;
    }
}
