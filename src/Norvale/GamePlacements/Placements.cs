/*
 * Runs the moments at which an offer may open and stores what came of them. Activate guards
 * TryActivate, which checks the screen and the regulator, uses up the moment, tries a developer's
 * forced offer and then asks GetSuitableOffer whose turn it is. ActivateOffer starts the offer's
 * pauses and opens its dialog; if the offer asks for another, ActivateNextOnClose repeats the
 * moment once that dialog closes. Counts and cooldowns live in one cached PlacementsData, while
 * the delay has its own key. The parameterless constructor needs Setup before the first
 * activation.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Segmentation;
using Quenmark.DataServices;
using Quenmark.Timewatch;
using Quenmark.Timewatch.Implementation;
using Quenmark.Timewatch.Interfaces;
using Quenmark.UserSegmentation;
using QuenMark.Utils;

namespace Norvale.GamePlacements;

/// <summary>
/// Opens at most one offer at each moment that a <see cref="PlacementType"/> names. It remembers what was shown, so that
/// turns, pauses and rhythms go on after a restart.
/// </summary>
public sealed partial class Placements : BaseSystem<Placements>
{
    /// <summary>
    /// Null means not loaded yet; the next read of Data fills it from storage.
    /// </summary>
    private static readonly HostLocal<PlacementsData?> CachedData = new();

    private readonly IPlacementsActivationRegulator _regulator;
    private readonly IDataService _dataService;
    private readonly ITimeWatchService _timeWatch;
    /// <summary>
    /// This field and the two settings below stay null after the parameterless constructor until
    /// Setup fills them.
    /// </summary>
    private ISegmentationManager _segmentation = null!;
    private PlacementsSettings _placementsSettings = null!;
    private OffersSettings _offersSettings = null!;

    public Placements() => (_regulator, _dataService, _timeWatch) =
        (new PlacementsActivationRegulator(), new PrefsDataService(), new LocalTimeWatchService());

    /// <summary>
    /// Takes the settings and segmentation directly, so activation does not need Setup for them; a
    /// later Setup would replace all three with the global ones.
    /// </summary>
    public Placements(
        IPlacementsActivationRegulator regulator,
        IDataService dataService,
        ITimeWatchService timeWatch,
        ISegmentationManager segmentation,
        PlacementsSettings placementsSettings,
        OffersSettings offersSettings) =>
        (_regulator, _dataService, _timeWatch, _segmentation, _placementsSettings, _offersSettings) =
            (regulator, dataService, timeWatch, segmentation, placementsSettings, offersSettings);

    public PlacementsData Data
    {
        get
        {
            if (CachedData.Value is null)
            {
                PlacementsData? saved = _dataService.GetObject<PlacementsData>(LocalPrefsKeys.PlacementsData);
                // The cache is filled before Save because Save writes the cache.
                CachedData.Value = saved ?? new PlacementsData();
                if (saved is null)
                {
                    Save();
                }
            }
            return CachedData.Value;
        }
        set
        {
            CachedData.Value = value;
            Save();
        }
    }

    /// <summary>Until then only offers open that ignore the delay. In UTC.</summary>
    public DateTime DelayEndDate
    {
        get => _dataService.GetDateTime(LocalPrefsKeys.PlacementsDelayEndDate, DateTime.MinValue);
        set => _dataService.SetDateTime(LocalPrefsKeys.PlacementsDelayEndDate, value);
    }

    /// <summary>
    /// Reading this also writes: the stored end passes through PlausibleDate.End with the longest
    /// configured delay and is stored again. A delay that ends exactly now is over.
    /// </summary>
    public bool DelayIsActive
    {
        get
        {
            DateTime now = _timeWatch.UtcNow;
            DelayEndDate = PlausibleDate.End(DelayEndDate, LongestDelay, now);
            return DelayEndDate > now;
        }
    }

    private IEnumerable<PlacementOffer> AllOffers => _placementsSettings.ActualOrders.Values.SelectMany(static order => order.Offers);

    /// <summary>
    /// DefaultIfEmpty gives a zero delay when no offers are configured, where Max alone would
    /// throw.
    /// </summary>
    private TimeSpan LongestDelay => AllOffers.Select(static offer => offer.Delay).DefaultIfEmpty().Max();

    /// <summary>Forgets what was shown, how often and when.</summary>
    public static void ResetOrdersData()
    {
        // Both steps are needed: a cache left behind would be written back by the next Save. The
        // delay has its own key and keeps running.
        DataServices.Local.Delete(LocalPrefsKeys.PlacementsData);
        CachedData.Value = null;
    }

    public override async Task Setup()
    {
        _placementsSettings = GameSettings.Instance.PlacementsSettings;
        _offersSettings = GameSettings.Instance.OffersSettings;
        _segmentation = Segment.Instance;
        await _regulator.Setup();
        await base.Setup();
    }

    /// <returns>The id of the offer that opened; empty when none did.</returns>
    public string Activate(PlacementType placementType) => Activate(placementType, out _);

    /// <summary>
    /// Begins a new moment, so the marks of offers shown in the previous one are cleared and the
    /// current orders are used.
    /// </summary>
    public string Activate(PlacementType placementType, out BaseDialogController? offerDialog) =>
        Activate(placementType, out offerDialog, repeatedActivation: false, actualOrders: null);

    /// <param name="repeatedActivation">The same moment goes on: an offer that asked for the next one has closed.</param>
    /// <param name="actualOrders">As they were when the moment began.</param>
    public string Activate(
        PlacementType placementType,
        out BaseDialogController? offerDialog,
        bool repeatedActivation,
        Dictionary<PlacementType, PlacementOrder>? actualOrders)
    {
        offerDialog = null;
        try
        {
            // The out argument is passed straight through, so a dialog assigned before a failure
            // still reaches the caller beside the empty id.
            return TryActivate(placementType, out offerDialog, repeatedActivation, actualOrders);
        }
        catch (Exception failure)
        {
            // An offer is never worth the moment at which it opens.
            Host.Current.Failed(failure);
            return "";
        }
    }

    public void MarkAsReady(PlacementType placementType) => _regulator.MarkAsReady(placementType);

    public void MarkAsActivated(PlacementType placementType) => _regulator.MarkAsActivated(placementType);

    /// <summary>
    /// Asks only the regulator; screen, delay and offers are checked later, in Activate.
    /// </summary>
    public bool CanActivateByPlacementRules(PlacementType placementType) => _regulator.CanActivate(placementType);

    /// <summary>Whether the offer is for this player now.</summary>
    public bool IsTheConditionMet(PlacementOffer offer) => string.IsNullOrEmpty(offer.Condition) || _segmentation.Holds(offer.Condition);

    /// <summary>For testing: resets the placement.</summary>
    public void ResetPlacementOrdersData(string placementName)
    {
        // Reading Data loads the cache first, so Save has something to write. Cooldowns stay,
        // because they belong to offers and not to placements.
        Data.PlacementsOrderInfoMap.Remove(placementName);
        Data.OrdersOfferInfoMap.Remove(placementName);
        Save();
    }

    private string TryActivate(
        PlacementType placementType,
        out BaseDialogController? offerDialog,
        bool repeatedActivation,
        Dictionary<PlacementType, PlacementOrder>? actualOrders)
    {
        offerDialog = null;
        // Returning here leaves the moment unused, so it is still due when the screen is ready. A
        // repeated activation skips the regulator because the first one has already lowered the
        // flag.
        if (placementType == PlacementType.None
            || ScreensRouter.IsNull
            || !ScreensRouter.Instance.IsScreenReady
            || !(repeatedActivation || _regulator.CanActivate(placementType)))
        {
            return "";
        }
        // Used up before the search, so a moment without a suitable offer does not come back
        // later.
        _regulator.MarkAsActivated(placementType);
        if (TryActivateForced(placementType, out string forcedId, out offerDialog))
        {
            return forcedId;
        }
        // The copy keeps a chain on the orders it began with, even if the settings get others
        // meanwhile. The orders and offers in it are shared objects, so marks set on them are seen
        // everywhere.
        actualOrders ??= new(_placementsSettings.ActualOrders);
        if (!actualOrders.TryGetValue(placementType, out PlacementOrder? order))
        {
            return "";
        }
        // Within a chain the marks stay, because they keep an offer from opening twice in one
        // moment.
        if (!repeatedActivation)
        {
            order.Offers.ForEach(static offer => offer.ShowedInThisIteration = false);
        }
        PlacementOffer? offer = GetSuitableOffer(order);
        if (offer is not null)
        {
            offerDialog = ActivateOffer(order, offer);
        }
        // An offer that gave no dialog is not marked and starts no chain, since there is nothing
        // whose closing could continue it.
        if (offer is not null && offerDialog is not null)
        {
            offer.ShowedInThisIteration = true;
            if (offer.ShowNextOffer)
            {
                ActivateNextOnClose(offerDialog, placementType, actualOrders);
            }
        }
        // Runs without a suitable offer too, because the search itself changes counts, the
        // rotation position and cooldowns.
        Save();
        return offer?.Id ?? "";
    }

    /// <summary>
    /// Writes the cache and not Data, so the cache must be filled first; every caller here has read
    /// or set it before.
    /// </summary>
    private void Save() => _dataService.SetObject(LocalPrefsKeys.PlacementsData, CachedData.Value);

    private BaseDialogController? ActivateOffer(PlacementOrder order, PlacementOffer offer)
    {
        DateTime now = _timeWatch.UtcNow;
        // A new delay replaces one that is still running, even a longer one; an offer without a
        // delay leaves it alone.
        if (offer.Delay > TimeSpan.Zero)
        {
            DelayEndDate = After(now, offer.Delay);
        }
        if (offer.Cooldown > TimeSpan.Zero)
        {
            GetGeneralData(offer).CooldownEndDate = After(now, offer.Cooldown);
        }
        // The pauses are set before the dialog opens, so they are already in place if opening it
        // fails.
        _offersSettings.ActivateOffer(offer.Id, order.Type.ToString(), out BaseDialogController? dialog);
        return dialog;
    }

    /// <summary>A configured pause may be longer than the calendar.</summary>
    private static DateTime After(DateTime start, TimeSpan pause) => pause < DateTime.MaxValue - start ? start + pause : DateTime.MaxValue;

    private void ActivateNextOnClose(
        BaseDialogController dialog, PlacementType placementType, Dictionary<PlacementType, PlacementOrder> actualOrders)
    {
        // Remembers the dialogs open now, so that one opened later can be recognised as a
        // follower.
        BaseDialogController[] before = [.. DialogsManager.Instance.ActiveDialogs];
        dialog.ScheduleDialogOpenOnClose(DialogOrganizer.PriorityType.PlacementDialog, () =>
        {
            // The offer may have led to another dialog, such as the thanks for a purchase.
            if (DialogsManager.Instance.ActiveDialogs.LastOrDefault(open => !before.Contains(open)) is { } follower)
            {
                // If a purchase opens a thanks dialog, the chain hangs itself on that one with a
                // new snapshot; null means that nothing opens yet.
                ActivateNextOnClose(follower, placementType, actualOrders);
                return null;
            }
            // This call hooks the next dialog itself if its offer asks for another. Marks grow
            // with each opened offer, so the chain ends at the latest when no unmarked offer is
            // left.
            Activate(placementType, out BaseDialogController? next, repeatedActivation: true, actualOrders);
            return next;
        });
    }

    /// <summary>A developer wants to see one offer at its placement, whatever the rules say.</summary>
    private bool TryActivateForced(PlacementType placementType, out string offerId, out BaseDialogController? dialog)
    {
        (offerId, dialog) = ("", null);
        string key = LocalPrefsKeys.DebugOfferWithoutOrderActivationInfo;
        // A request for another placement stays stored until that placement has its moment.
        if (!_dataService.Has(key)
            || _dataService.GetObject<DebugData.OfferActivationInfo>(key) is not { } forced
            || forced.Placement != placementType.ToString())
        {
            return false;
        }
        // Deleted before the offer is looked up, so the request works once, even if the offer does
        // not exist.
        _dataService.Delete(key);
        offerId = forced.OfferId;
        // The caller then goes on with the normal search.
        if (_offersSettings.OfferIdExists(offerId, placementType) != OfferExistenceStatus.OfferExist)
        {
            return false;
        }
        // Opens without touching delay, cooldown or counts, so a forced offer leaves the normal
        // rhythm as it was.
        _offersSettings.ActivateOffer(offerId, placementType.ToString(), out dialog);
        return true;
    }
}
