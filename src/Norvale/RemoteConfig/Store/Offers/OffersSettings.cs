/*
 * Holds the configured offer sets, checks them, and prepares them for lookup by id. Validation
 * accepts or refuses a config as a whole, applying it replaces the list of sets, and the update
 * then trims and initializes each set, starts loading pictures and rebuilds the map.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Norvale.BuildOffers;
using Norvale.Dialogs;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>Everything that a placement can open: sets of bundles, and dialogs of the game that count as offers.</summary>
[RemoteConfigSetting("nv_offers_settings", LocalePath = "Store")]
public sealed class OffersSettings : BaseRemoteConfigSettingsGeneric<OffersSettings>
{
    private const int MostContainersOfASet = 5;

    [Required, HasWebFiles] public List<SaleOffersSet> Sets = [];

    /// <summary>By <see cref="SaleOffersSet.OfferId"/>; the first of an id counts.</summary>
    [JsonIgnore]
    public Dictionary<string, SaleOffersSet> SetsMap { get; } = [];

    /// <summary>The id under which placements open the long-term offer that is running.</summary>
    [JsonIgnore]
    public string CurrentLongTermOfferId { get; } = "CurrentLongTermOffer";

    protected override void ApplyNewConfigData(OffersSettings config) => Sets = config.Sets;

    protected override bool IsConfigValidInternal(OffersSettings config, List<string> errors)
    {
        for (int i = 0; i < config.Sets.Count; i++)
        {
            // The first bad set refuses the config, so errors of later sets are not reported.
            if (!IsSetValid(config.Sets[i], i, errors))
            {
                return false;
            }
        }
        return true;
    }

    protected override Task UpdateInternal()
    {
        foreach (SaleOffersSet set in Sets)
        {
            // Trimmed before Initialize, which therefore sees at most five containers: of seven,
            // the last two are dropped.
            set.Containers = [.. set.Containers.Take(MostContainersOfASet)];
            set.Initialize();
        }
        this.CollectWebFilesAndStartLoad();
        // The same dictionary serves every update, so ids of an earlier config must go first.
        SetsMap.Clear();
        // A set without an id stays in Sets but cannot be found through the map.
        foreach (SaleOffersSet set in Sets.Where(static set => !string.IsNullOrEmpty(set.OfferId)))
        {
            SetsMap.TryAdd(set.OfferId!, set);
        }
        return Task.CompletedTask;
    }

    private static bool IsSetValid(SaleOffersSet set, int index, List<string> errors)
    {
        // A set whose dialog is registered passes without any check of its offers, even if it has
        // none.
        if (InBuildOffers.IsRegistered(set.DialogId))
        {
            return true;
        }
        string path = $"Path {nameof(Sets)}.{nameof(set.Offers)}[{index}]";
        // For this view type the set itself is validated; for others, its list of offers, which
        // must not be empty.
        if (set.ViewEnumType == ShopItem.ShopSalesItem)
        {
            return ConfigSettingsDataValidator.Validate(set, errors, path, needCheckContainers: true, needCheckPrice: true);
        }
        if (set.Offers is not { Count: > 0 })
        {
            errors.Add(set.Offers is null ? $"Offers have no information. {path}" : $"Offers list have no items. {path}");
            return false;
        }
        return ConfigSettingsDataValidator.Validate(
            set.Offers, errors, $"{nameof(Sets)}[{index}].{nameof(set.Offers)}", needCheckContainers: true, needCheckPrice: true);
    }
}
