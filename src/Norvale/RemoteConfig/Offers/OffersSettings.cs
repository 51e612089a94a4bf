/*
 * Turns the configured sets into a lookup by id and opens them for placements. UpdateInternal
 * first brings back a running long-term offer, then initialises each set and starts loading its
 * files, and last rebuilds SetsMap, on which the lookups by id rest. A caller asks OfferIdExists
 * and OfferAdditionalFilesIsLoaded before ActivateOffer, which opens either a dialog of the game
 * or the ordinary sale dialog. Validation accepts a configuration only when each of its sets
 * passes.
 */
using System.ComponentModel.DataAnnotations;
using Kiln;
using Newtonsoft.Json;
using Norvale.BuildOffers;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>Everything that a placement can open: sets of bundles, and dialogs of the game that count as offers.</summary>
[RemoteConfigSetting("nv_offers_settings", LocalePath = "Store")]
public sealed partial class OffersSettings : BaseRemoteConfigSettingsGeneric<OffersSettings>
{
    /// <summary>
    /// UpdateInternal cuts longer container lists down to the first five before it initialises the
    /// set.
    /// </summary>
    private const int MostContainersOfASet = 5;

    [Required, HasWebFiles] public List<SaleOffersSet> Sets = [];

    /// <summary>By <see cref="SaleOffersSet.OfferId"/>; the first of an id counts.</summary>
    [JsonIgnore]
    public Dictionary<string, SaleOffersSet> SetsMap { get; } = [];

    /// <summary>The id under which placements open the long-term offer that is running.</summary>
    [JsonIgnore]
    public string CurrentLongTermOfferId { get; } = "CurrentLongTermOffer";

    /// <summary>A placement has opened a set.</summary>
    public event Action<SaleOffersSet>? OnOfferActivation;

    /// <summary>
    /// Refills the set's count and that of each offer in it. It changes only the object passed in;
    /// a saved long-term set has to be assigned again to be stored.
    /// </summary>
    public static void SetupAvailableBuyCount(SaleOffersSet set)
    {
        set.BuyCountAvailable = set.BuyCount;
        set.Offers.ForEach(static offer => offer.BuyCountAvailable = offer.BuyCount);
    }

    /// <param name="offerId">One that exists, see <see cref="OfferIdExists"/>.</param>
    public void ActivateOffer(string offerId, string placementName, out BaseDialogController? offerDialog)
    {
        // Throws KeyNotFoundException for an unknown id, hence the demand on the caller.
        SaleOffersSet set = SetsMap[offerId];
        // A dictionary lookup throws on a null key, so a set without a dialog is looked up under
        // the empty string.
        if (InBuildOffers.Instance.OffersMap.TryGetValue(set.DialogId ?? "", out IInBuildOffer? dialogOfTheGame))
        {
            offerDialog = dialogOfTheGame.Activate(placementName, offerId);
        }
        else
        {
            // Must run before ActivateLongTermOffer, which stores the set together with its
            // counts.
            SetupAvailableBuyCount(set);
            // A missing period fails the pattern just like a zero one; such a set opens its dialog
            // without being saved or timed.
            if (set.Period is { Duration.Ticks: > 0 })
            {
                ActivateLongTermOffer(set, placementName);
            }
            offerDialog = DialogsManager.Instance.ShowPlacementSaleDialog(set, placementName, offerId);
            Segment.Instance.OnSaleActivate(set);
            Guard.Raise(OnOfferActivation, set);
        }
        // Reached by both branches, whereas OnSaleActivate and OnOfferActivation belong only to
        // sets shown in the ordinary sale dialog.
        Segment.Instance.OnOfferActivate(offerId);
        AnalyticsHelper.Shop.TrackPlacementActivation(placementName, offerId);
    }

    /// <summary>
    /// An unknown id is answered first. An ordinary set then exists at once, while one that names a
    /// registered dialog exists only if that dialog can be activated at this placement; a dialog
    /// missing from OffersMap counts as not activatable.
    /// </summary>
    public OfferExistenceStatus OfferIdExists(string offerId, PlacementType placementType) =>
        !ContainsInSetsMap(offerId) ? OfferExistenceStatus.OfferDidntExist
        : !IsItInBuildOfferId(offerId) || InBuildOffers.Instance.OffersMap.GetValueOrDefault(TryGetInBuildOfferId(offerId))?.CanActivate(placementType) == true
            ? OfferExistenceStatus.OfferExist
            : OfferExistenceStatus.InBuildOfferCannotBeActivated;

    /// <summary>Whether all its pictures are there.</summary>
    public bool OfferAdditionalFilesIsLoaded(string offerId) =>
        SetsMap.TryGetValue(offerId, out SaleOffersSet? set) && (IsItInBuildOfferId(offerId) || set.WebFilesContainer?.AllDataLoaded() == true);

    public bool IsItInBuildOfferId(string offerId) => InBuildOffers.IsRegistered(TryGetInBuildOfferId(offerId));

    /// <summary>Empty when the offer names no dialog.</summary>
    public string TryGetInBuildOfferId(string offerId) => SetsMap.GetValueOrDefault(offerId)?.DialogId ?? "";

    public bool ContainsInSetsMap(string offerId) => SetsMap.ContainsKey(offerId);

    /// <summary>
    /// Reports sets that lost their id to an earlier one. The running long-term set is left out,
    /// because KeepLongTermOffer may itself have put it beside a configured set of the same id.
    /// </summary>
    internal override IEnumerable<string> FindSlips() => Sets
        .Where(set => !string.IsNullOrEmpty(set.OfferId) && SetsMap.GetValueOrDefault(set.OfferId) != set && set != CurrentActivatedOffer)
        .Select(static set => $"'{set.OfferId}' stands there twice. The first one counts.");

    protected override bool IsConfigValidInternal(OffersSettings config, List<string> errors)
    {
        for (int i = 0; i < config.Sets.Count; i++)
        {
            // Stops at the first invalid set, so the errors of later sets are not collected.
            if (!IsSetValid(config.Sets[i], i, errors))
            {
                return false;
            }
        }
        return true;
    }

    protected override Task UpdateInternal()
    {
        // Comes first because it may add the running set to Sets, which then has to be
        // initialised, loaded and mapped like the others.
        KeepLongTermOffer();
        foreach (SaleOffersSet set in Sets)
        {
            set.Containers = [.. set.Containers.Take(MostContainersOfASet)];
            set.Initialize();
            set.LoadAdditionalFiles($"{Key}: '{set.OfferId}' does not open");
        }
        SetsMap.Clear();
        foreach (SaleOffersSet set in Sets.Where(static set => !string.IsNullOrEmpty(set.OfferId)))
        {
            // TryAdd leaves an existing entry alone, so the first set of an id wins. A running set
            // appended at the end therefore yields to a configured one with its id.
            SetsMap.TryAdd(set.OfferId!, set);
        }
        return Task.CompletedTask;
    }

    private static bool IsSetValid(SaleOffersSet set, int index, List<string> errors)
    {
        // A registered dialog of the game brings its own content, so the set's offers and prices
        // are not checked.
        if (InBuildOffers.IsRegistered(set.DialogId))
        {
            return true;
        }
        string path = $"Path {nameof(Sets)}.{nameof(set.Offers)}[{index}]";
        // A ShopSalesItem is sold as one bundle: its own containers and price are checked, and its
        // list of offers may be empty.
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
