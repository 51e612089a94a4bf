/*
 * Keeps the one long-term offer alive across restarts by storing its set, finish time, start time
 * and placement through the data service. ActivateLongTermOffer stores all of this and starts a
 * timer; KeepLongTermOffer picks the offer up again when a configuration is applied. Purchases go
 * through DecreaseAvailableBuyCount, which ends the offer when the bought item cannot be bought
 * again. Each way to the end leads to OnLongTermOfferFinish, which clears the saved set and raises
 * the end event. The saved set must be in place before the timer starts, because the timer takes
 * its duration from it.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.Services.Json;
using Norvale.Services.Timer;
using Quenmark.DataServices;
using Quenmark.Timewatch;

namespace Norvale.RemoteConfig;

// The long-term offer: once opened, it can be bought until its time is over or nothing of it is left, also after a restart.
public sealed partial class OffersSettings
{
    public const string ActivatedLongTermOfferTimerKey = "ActivatedLongTermOffer";

    private const float EndCheckDelay = 0.01f;
    /// <summary>
    /// In seconds, as it is passed to Wait.Seconds.
    /// </summary>
    private const float PauseAfterPurchase = 1;

    private static readonly TimeSpan TimerUpdateInterval = TimeSpan.FromSeconds(1);

    private readonly IDataService _dataService;
    /// <summary>
    /// IsRead tells "not read yet" from "read, and there is none", so a null set is not fetched
    /// from storage again and again.
    /// </summary>
    private (SaleOffersSet? Set, bool IsRead) _saved;
    /// <summary>
    /// Null until the finish time is first read or set; from then on the getter answers from here.
    /// </summary>
    private DateTime? _finishTime;

    public OffersSettings()
        : this(new PrefsDataService(JsonTools.GetDefaultSerializerSettings()))
    {
    }

    public OffersSettings(IDataService dataService) => _dataService = dataService;

    public event Action<SaleOffersSet>? OnLongTermOfferActivation;

    /// <summary>Each second, with the time that is left.</summary>
    public event Action<TimeSpan>? OnActivatedOfferTimerUpdate;

    public event Action? OnActivatedOfferTimerEnd;

    /// <summary>The long-term set that runs or ran last, with what is left of it to buy.</summary>
    [JsonIgnore]
    public SaleOffersSet? SavedSaleBundleItem
    {
        // Hands out the cached object itself. Changing its counts is visible at once to whoever
        // reads it here, but reaches storage only when the set is assigned to this property again.
        get
        {
            if (!_saved.IsRead)
            {
                _saved = (_dataService.GetObject<SaleOffersSet>(LocalPrefsKeys.OffersSavedSaleBundleItem), true);
            }
            return _saved.Set;
        }
        private set
        {
            // The cache is replaced together with the stored value and marked as read, also for
            // null, so clearing the offer takes effect at once.
            _saved = (value, true);
            Write(LocalPrefsKeys.OffersSavedSaleBundleItem, value, _dataService.SetObject);
        }
    }

    /// <summary>In UTC, like the next one.</summary>
    [JsonIgnore]
    public DateTime OfferSaleFinishTime
    {
        // The stored time passes through PlausibleDate.End with the set's duration and the current
        // time, and the result is cached. That check therefore runs once, on the first read, and
        // not again for a time set in this session.
        get => _finishTime ??= PlausibleDate.End(
            _dataService.GetDateTime(LocalPrefsKeys.OffersSaleFinishTime, DateTime.MinValue), DurationOf(SavedSaleBundleItem), Now);
        set
        {
            _finishTime = value;
            Write(LocalPrefsKeys.OffersSaleFinishTime, value, _dataService.SetDateTime);
        }
    }

    /// <summary>When the long-term offer began.</summary>
    [JsonIgnore]
    public DateTime LongTermSaveTime
    {
        // Not cached, unlike the finish time: each read fetches the stored value and checks it
        // against the current time.
        get => PlausibleDate.Start(_dataService.GetDateTime(LocalPrefsKeys.LongTermSaveTime, DateTime.MinValue), Now);
        private set => Write(LocalPrefsKeys.LongTermSaveTime, value, _dataService.SetDateTime);
    }

    /// <summary>Where the long-term offer began.</summary>
    [JsonIgnore]
    public string SavedSaleBundleItemPlacement
    {
        get => _dataService.GetString(LocalPrefsKeys.OffersSavedSaleBundleItemPlacement, nameof(PlacementType.None));
        private set => Write(LocalPrefsKeys.OffersSavedSaleBundleItemPlacement, value, _dataService.SetString);
    }

    /// <summary>
    /// Needs a saved set, something left to buy and a finish time not yet passed; the finish moment
    /// itself still counts as active.
    /// </summary>
    [JsonIgnore]
    public bool OfferSaleIsActive => SavedSaleBundleItem is { } set && IsAnythingLeft(set) && Now <= OfferSaleFinishTime;

    [JsonIgnore]
    public SaleOffersSet? CurrentActivatedOffer => OfferSaleIsActive ? SavedSaleBundleItem : null;

    [JsonIgnore]
    public ITimer? CurrentActivatedOfferTimer { get; private set; }

    private static DateTime Now => Host.Current.Clock.UtcNow;

    private bool AnythingWasBoughtInSavedSaleBundleItem
    {
        set => Write(LocalPrefsKeys.OffersAnythingWasBoughtInSavedSaleBundleItem, value, _dataService.SetBool);
    }

    /// <summary>
    /// Compares ids and not references, because a set from a freshly loaded configuration is
    /// another object than the saved one.
    /// </summary>
    public bool IsSavedOffer(SaleOffersSet set) => SavedSaleBundleItem is { } saved && saved.OfferId == set.OfferId;

    /// <summary>Something of the set was bought.</summary>
    /// <returns>Whether the same can be bought again.</returns>
    public bool DecreaseAvailableBuyCount(SaleOffersSet set, SaleOffer boughtOffer)
    {
        bool isSaved = IsSavedOffer(set);
        // Counts on the saved copy when the set is the long-term one, since that copy is what gets
        // stored; the caller's object then keeps its old counts.
        set = isSaved ? SavedSaleBundleItem! : set;
        SaleOffer bought = set;
        set.BuyCountAvailable--;
        // The set's own count always goes down. The single offer's count goes down too, unless the
        // offer is a ShopSalesItem, which is sold as a whole. It is looked up by Id, so the caller
        // may pass another instance of it.
        if (boughtOffer.ViewEnumType != ShopItem.ShopSalesItem && set.Offers.Find(offer => offer.Id == boughtOffer.Id) is { } offer)
        {
            bought = offer;
            bought.BuyCountAvailable--;
        }
        // With a set count of 3 and offers at 1 and 2, buying the first leaves 2, 0 and 2, so
        // something is left. With a set count of 1 the set drops to 0 and nothing is left. A
        // non-consumable product ends it whatever the counts say.
        bool canBuyAgain = IsAnythingLeft(set)
            && !string.Equals(bought.DescriptionPayment?.CurrentPayment?.ProductType, "NonConsumable", StringComparison.OrdinalIgnoreCase);
        if (isSaved)
        {
            AnythingWasBoughtInSavedSaleBundleItem = true;
            // Assigned again to write the lowered counts. This has to come before
            // EndLongTermOffer, which clears the saved set; the other way round, the ended offer
            // would be stored anew.
            SavedSaleBundleItem = set;
            if (!canBuyAgain)
            {
                EndLongTermOffer();
            }
        }
        return canBuyAgain;
    }

    /// <summary>After a purchase: an offer of what the player owns now has no more use.</summary>
    public void CheckNonConsumablePurchase()
    {
        // Without a running offer the comparison is null == true, which is false, so nothing
        // happens.
        if (CurrentActivatedOffer?.Containers.Exists(static container => PlayerItemHelper.IsNonConsumableAlreadyBought(container.Type)) == true)
        {
            StopTimer().Forget();
        }

        static async Task StopTimer()
        {
            await Wait.Seconds(PauseAfterPurchase);
            TimersController.Instance.StopTimer(ActivatedLongTermOfferTimerKey);
        }
    }

    /// <summary>The long-term offer runs its whole time from now on.</summary>
    public void SetOfferFinishTime(bool withResetBuyCount)
    {
        // Without a saved set the duration is zero, so the finish time is the present moment.
        OfferSaleFinishTime = Now + DurationOf(SavedSaleBundleItem);
        if (withResetBuyCount && SavedSaleBundleItem is { } set)
        {
            SetupAvailableBuyCount(set);
            // Resetting the counts changes only the object in memory; this assignment stores them.
            SavedSaleBundleItem = set;
        }
    }

    public void StartLongTermOfferTimer()
    {
        // Takes the listeners off the timer held so far. CreateOrGetTimer may return that same
        // timer, and each listener would then be called twice.
        ForgetTimer();
        // The duration is the whole period, also when KeepLongTermOffer resumes an offer that has
        // already run for a while.
        CurrentActivatedOfferTimer = TimersController.Instance
            .CreateOrGetTimer(ActivatedLongTermOfferTimerKey, DurationOf(SavedSaleBundleItem), TimerUpdateInterval, 0)
            .AddUpdateListener(OnTimerUpdate)
            .AddFinishListener(OnLongTermOfferFinish);
        TimersController.Instance.StartTimer(ActivatedLongTermOfferTimerKey);
    }

    private static TimeSpan DurationOf(SaleOffersSet? set) => set?.Period?.Duration ?? TimeSpan.Zero;

    /// <summary>
    /// Tests for zero and not for "greater than zero", so a negative count never runs out: -1
    /// becomes -2 and still counts as left. A set without offers depends on its own count alone.
    /// </summary>
    private static bool IsAnythingLeft(SaleOffersSet set) =>
        set.BuyCountAvailable != 0 && (set.Offers.Count == 0 || set.Offers.Exists(static offer => offer.BuyCountAvailable != 0));

    /// <summary>
    /// Saves after each single write, so several properties set in a row are not stored as one
    /// step.
    /// </summary>
    private void Write<T>(string key, T value, Action<string, T> write)
    {
        write(key, value);
        _dataService.Save();
    }

    private void ActivateLongTermOffer(SaleOffersSet set, string placementName)
    {
        AnythingWasBoughtInSavedSaleBundleItem = false;
        // Comes before the timer, which reads its duration from the saved set. The event is raised
        // last, when set, placement, times and timer are all in place.
        SavedSaleBundleItem = set;
        SavedSaleBundleItemPlacement = placementName;
        LongTermSaveTime = Now;
        OfferSaleFinishTime = Now + DurationOf(set);
        StartLongTermOfferTimer();
        Guard.Raise(OnLongTermOfferActivation, set);
    }

    /// <summary>A running offer stays, also when the configuration has changed or no longer has it.</summary>
    private void KeepLongTermOffer()
    {
        // A new configuration brings new set objects, so the running one is usually absent and is
        // appended. When it is already in the list, neither the list nor the timer is touched.
        if (CurrentActivatedOffer is { } running && !Sets.Contains(running))
        {
            Sets.Add(running);
            StartLongTermOfferTimer();
        }
        // Looks again a moment later, after the current call has returned, and clears a saved
        // offer whose time or counts ran out, for example while the game was closed.
        Tween.DelayedCall(EndCheckDelay, () =>
        {
            if (!OfferSaleIsActive)
            {
                OnLongTermOfferFinish();
            }
        });
    }

    private void OnTimerUpdate(TimeSpan left) => OnActivatedOfferTimerUpdate?.Invoke(left);

    private void EndLongTermOffer()
    {
        OfferSaleFinishTime = Now;
        // Detaches the listeners before the timer is stopped in OnLongTermOfferFinish, which is
        // then called directly, so the end does not depend on the timer reporting it.
        ForgetTimer();
        OnLongTermOfferFinish();
    }

    private void OnLongTermOfferFinish()
    {
        // The timer, a purchase and the delayed check can all lead here; the first call clears the
        // set, and later ones return without raising the event again.
        if (SavedSaleBundleItem is null)
        {
            return;
        }
        SavedSaleBundleItem = null;
        // Nothing else forgets when the timer began, and the next offer must not go on from there.
        TimersController.Instance.CreateOrGetTimer(ActivatedLongTermOfferTimerKey, TimeSpan.Zero, TimerUpdateInterval, 0);
        TimersController.Instance.StopTimer(ActivatedLongTermOfferTimerKey);
        Guard.Raise(OnActivatedOfferTimerEnd);
    }

    /// <summary>
    /// Only detaches this object's listeners and drops the reference; the timer itself is not
    /// stopped here.
    /// </summary>
    private void ForgetTimer()
    {
        CurrentActivatedOfferTimer?.RemoveUpdateListener(OnTimerUpdate).RemoveFinishListener(OnLongTermOfferFinish);
        CurrentActivatedOfferTimer = null;
    }
}
