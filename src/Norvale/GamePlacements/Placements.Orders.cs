/*
 * Picks the offer that has its turn in an order and keeps the counts behind that choice.
 * GetSuitableOffer tests the offers by priority with CheckOffer; in an order that saves its
 * position, those of priority 0 take turns through GetNextInRotation. CheckOffer combines gates
 * such as delay, cooldown and condition with the offer's rhythm of shows and skips. Testing an
 * offer already counts a show or a skip in Data, so one more test in a search would change the
 * rhythm. TryActivate saves the counts afterwards.
 */
using Kiln;
using Norvale.RemoteConfig;
using Quenmark.Timewatch;

namespace Norvale.GamePlacements;

// Which offer of an order has its turn.
public sealed partial class Placements
{
    private PlacementOffer? GetSuitableOffer(PlacementOrder order)
    {
        PlacementOrderData position = GetOrAdd(Data.PlacementsOrderInfoMap, NameOf(order));
        // The sort is stable, so offers of equal priority keep their configured order, on which
        // the saved rotation index relies.
        List<PlacementOffer> offers = [.. order.Offers.OrderByDescending(static offer => offer.Priority)];
        // Find stops at the first offer that passes, so the offers after it are not counted.
        PlacementOffer? suitable = order.IsSavePosition
            ? offers.Find(offer => offer.Priority > 0 && CheckOffer(order, offer, out _)) ?? GetNextInRotation(order, offers, position)
            : offers.Find(offer => CheckOffer(order, offer, out _));
        // A search without a result ends every run of shows in this order.
        if (suitable is null)
        {
            order.Offers.ForEach(offer => GetOrderData(order, offer).CurrentShowsCount = 0);
        }
        return suitable;
    }

    /// <summary>Starts after the offer that was shown last, or at it while its run of shows lasts.</summary>
    private PlacementOffer? GetNextInRotation(PlacementOrder order, List<PlacementOffer> offers, PlacementOrderData position)
    {
        List<PlacementOffer> rotation = offers.FindAll(static offer => offer.Priority == 0);
        // The saved index may lie beyond the rotation, for example after offers were removed;
        // ElementAtOrDefault then gives null and the modulo below wraps the index.
        int start = Math.Clamp(position.LastCheckedPosition, 0, order.Offers.Count);
        PlacementOffer? last = position.LastCheckedPosition < 0 ? null : rotation.ElementAtOrDefault(start);
        // With three offers, a saved position of 2 and its run over, first is 3 and wraps to 0;
        // with the run unfinished it stays 2.
        int first = start + (last is null || IsRunUnfinished(order, last) ? 0 : 1);
        for (int i = 0; i < rotation.Count; i++)
        {
            int index = (first + i) % rotation.Count;
            if (CheckOffer(order, rotation[index], out bool showsAreOver))
            {
                position.LastCheckedPosition = index;
                return rotation[index];
            }
            if (showsAreOver)
            {
                // The position moves past an offer whose run has ended, even if no other offer
                // passes in this search.
                position.LastCheckedPosition = (index + 1) % rotation.Count;
            }
        }
        return null;
    }

    /// <summary>
    /// An offer without a ShowsCount has no run, so the rotation moves on after one show.
    /// </summary>
    private bool IsRunUnfinished(PlacementOrder order, PlacementOffer offer) =>
        offer.ShowsCount > 0 && GetOrderData(order, offer).CurrentShowsCount < offer.ShowsCount;

    private bool CheckOffer(PlacementOrder order, PlacementOffer offer, out bool showsAreOver)
    {
        GeneralOfferData general = GetGeneralData(offer);
        // Another placement may have shown it, with a cooldown of its own.
        TimeSpan longest = AllOffers.Where(other => other.Id == offer.Id).Select(static other => other.Cooldown).DefaultIfEmpty(offer.Cooldown).Max();
        general.CooldownEndDate = PlausibleDate.End(general.CooldownEndDate, longest, _timeWatch.UtcNow);
        bool canActivate = PassesGates(order, offer, general) && CanReopenLongTermOffer(offer, general);
        UpdateOrderOfferInfo(order, offer, canActivate, out showsAreOver, out bool skipsUsed);
        return canActivate && !showsAreOver && !skipsUsed;
    }

    /// <summary>
    /// The checks stop at the first failure, so the offer's existence is settled before SetsMap is
    /// indexed. A cooldown that ends exactly now is over.
    /// </summary>
    private bool PassesGates(PlacementOrder order, PlacementOffer offer, GeneralOfferData general) =>
        _offersSettings.OfferIdExists(offer.Id, order.Type) == OfferExistenceStatus.OfferExist
        && (offer.IgnoreDelay || !DelayIsActive)
        && _offersSettings.OfferAdditionalFilesIsLoaded(offer.Id)
        && !(_offersSettings.SetsMap[offer.Id].IsLongTermOffer && _offersSettings.OfferSaleIsActive)
        && general.CooldownEndDate <= _timeWatch.UtcNow
        && !_offersSettings.SetsMap[offer.Id].IsThereAnyAlreadyPurchasedNonConsumable()
        && IsTheConditionMet(offer)
        && !offer.ShowedInThisIteration;

    /// <summary>The running long-term offer has just been seen; its cooldown counts from its start.</summary>
    private bool CanReopenLongTermOffer(PlacementOffer offer, GeneralOfferData general)
    {
        if (offer.Id != _offersSettings.CurrentLongTermOfferId || !_offersSettings.OfferSaleIsActive)
        {
            return true;
        }
        // With a saved time of 10:00 and a cooldown of 3 hours, the offer is refused until 13:00,
        // and 13:00 becomes its stored cooldown end.
        DateTime cooldownEnd = After(_offersSettings.LongTermSaveTime, offer.Cooldown);
        if (Host.Current.Clock.UtcNow >= cooldownEnd)
        {
            return true;
        }
        general.CooldownEndDate = cooldownEnd;
        return false;
    }

    /// <summary>Counts a show or a skip of the offer's rhythm: a run of shows, then a run of skips.</summary>
    private void UpdateOrderOfferInfo(PlacementOrder order, PlacementOffer offer, bool canActivate, out bool showsAreOver, out bool skipsUsed)
    {
        (showsAreOver, skipsUsed) = (false, false);
        OrderOfferData info = GetOrderData(order, offer);
        // With SkipsCount 3, the counts 1 and 2 mean that skips are pending; -1, 0 and 3 mean that
        // none are.
        bool skipsAreDone = info.CurrentSkipsCount < 1 || info.CurrentSkipsCount >= offer.SkipsCount;
        if (offer is { ShowsCount: > 0, SkipsCount: > 0 } && !canActivate)
        {
            info.CurrentShowsCount = 0;
        }
        if (!skipsAreDone || !canActivate || offer.ShowsCount <= 0)
        {
            // Skips also advance while a gate refuses the offer.
            skipsUsed = CalculateSkips(offer, info);
            return;
        }
        // With ShowsCount 2 and SkipsCount 1, two turns are shows, the third resets the count and
        // is skipped, and the fourth is a show again.
        if (info.CurrentShowsCount >= offer.ShowsCount)
        {
            info.CurrentShowsCount = 0;
            // In a rotation without skips the run simply starts again. In other orders the offer
            // is passed over once, so that one further down gets a turn.
            if (offer.SkipsCount > 0 || !order.IsSavePosition)
            {
                showsAreOver = true;
                skipsUsed = CalculateSkips(offer, info);
                return;
            }
        }
        info.CurrentSkipsCount = 0;
        info.CurrentShowsCount++;
    }

    /// <returns>Whether this time the offer is passed over.</returns>
    private static bool CalculateSkips(PlacementOffer offer, OrderOfferData info)
    {
        if (offer.SkipsCount <= 0)
        {
            return false;
        }
        // For an offer with SkipsCount 2 and no ShowsCount the count goes from -1 to 0, 1, 2 and 0
        // again; only 0 lets it through, which gives one show and two skips.
        info.CurrentSkipsCount = info.CurrentSkipsCount < offer.SkipsCount ? info.CurrentSkipsCount + 1 : 0;
        return info.CurrentSkipsCount > 0;
    }

    private GeneralOfferData GetGeneralData(PlacementOffer offer) => GetOrAdd(Data.GeneralOfferInfoMap, offer.Id);

    private OrderOfferData GetOrderData(PlacementOrder order, PlacementOffer offer) =>
        GetOrAdd(GetOrAdd(Data.OrdersOfferInfoMap, NameOf(order)), offer.Id);

    /// <summary>
    /// A null name becomes an empty key because a Dictionary throws on null.
    /// </summary>
    private static string NameOf(PlacementOrder order) => order.PlacementType ?? "";

    /// <summary>
    /// A new entry is stored before it is returned, so the caller's changes to it reach the saved
    /// data.
    /// </summary>
    private static T GetOrAdd<T>(Dictionary<string, T> map, string key) where T : new()
    {
        if (!map.TryGetValue(key, out T? value))
        {
            map[key] = value = new T();
        }
        return value;
    }
}
