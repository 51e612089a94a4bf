/*
 * Holds the products that are bought once; the list needs at least one entry, and each is checked
 * by ConfigSettingsDataValidator.
 */
using System.ComponentModel.DataAnnotations;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>What is bought once and kept.</summary>
[RemoteConfigSetting("nv_non_consumable_settings", LocalePath = "Store")]
[NotConvertableInfo]
public sealed class NonConsumableSettings : BaseRemoteConfigSettingsGeneric<NonConsumableSettings>
{
    [Required, MinLength(1)] public List<StoreBundleItem> NonConsumableItems = [];

    /// <summary>
    /// A bundle may lack rewards and a price here, but still needs its own id and a payment.
    /// </summary>
    protected override bool IsConfigValidInternal(NonConsumableSettings config, List<string> errors) =>
        ConfigSettingsDataValidator.Validate(
            config.NonConsumableItems, errors, nameof(NonConsumableItems), needCheckContainers: false, needCheckPrice: false);
}
