using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Modules;

/// <summary>Lets received items fly to the counters that show them.</summary>
public sealed class CollectItemsVfxManager
{
    private const int MaxItemsCount = 5;
    private const float TimeBetweenItems = 0.1f, StartOffset = 0.1f, StartOffsetOfWaiting = 0.18f, WaitingTime = 1.5f;

    private static readonly HostLocal<CollectItemsVfxManager> One = new(static () => new CollectItemsVfxManager());

    private readonly List<CollectItemVfxAnchor> _vfxAnchors = [];

    private CollectItemsVfxManager()
    {
    }

    public static CollectItemsVfxManager Instance => One.Value;

    public void RegisterAnchor(CollectItemVfxAnchor anchor) => _vfxAnchors.Add(anchor);

    public void UnregisterAnchor(CollectItemVfxAnchor anchor) => _vfxAnchors.Remove(anchor);

    /// <summary>The flight of what the player has received, to the counter that shows it.</summary>
    /// <param name="spawnPosition">Where it was received, in the world.</param>
    /// <param name="amount">How many, as the counter tells it.</param>
    /// <param name="oneItem">Whether it comes alone, and so may have a sound of its own.</param>
    /// <param name="flyAudio">Heard instead of the usual sound; coins keep theirs.</param>
    /// <param name="flyFinishAudio">Heard once, at the first landing, instead of the usual sound at each.</param>
    /// <param name="mostIcons">How many of them are seen.</param>
    /// <inheritdoc cref="Show{T}"/>
    public Tween Show(
        PlayerItem item,
        Vector2 spawnPosition,
        int amount,
        bool oneItem,
        AudioActionType? flyAudio = null,
        AudioActionType? flyFinishAudio = null,
        int mostIcons = MaxItemsCount,
        VfxType vfxType = VfxType.CollectItems,
        bool moveDelay = false,
        Node? parent = null,
        bool calculateItemDurationBySpeed = true)
    {
        Sequence flight = new();
        bool isCoins = item == PlayerItem.Coins;
        if (isCoins || oneItem)
        {
            flight.Then(() => AudioController.Instance.PlayAudioAction(isCoins ? AudioActionType.CoinsFly : flyAudio ?? AudioActionType.ItemRewardFly));
        }
        CollectItemVfxAnchor? anchor = FindVfxAnchor(item);
        CollectItemVfxAnchor[] listeners = [.. _vfxAnchors.Where(one => one == anchor || (one.IsAlwaysThere && one.Items.Contains(item)))];
        flight.Then(Show(
            item, spawnPosition, FindTarget(anchor), Math.Min(amount, mostIcons), out _, vfxType, Landed, OneLanded,
            moveDelay, parent: parent, calculateItemDurationBySpeed: calculateItemDurationBySpeed, findTarget: anchor is null ? null : FindLandingNow));
        flight.With(anchor?.OnItemStartAnimation(onlyAnimation: false));
        return flight.Then(anchor?.OnItemEndAnimation(onlyAnimation: false)).WhenEnded(() => anchor?.LetPanelGo());

        // The dialog with the counter may have closed.
        Vector2 FindLandingNow() => (anchor.Node.IsLive ? anchor : FindVfxAnchor(item) ?? anchor).FindLanding();

        void Landed()
        {
            Array.ForEach(listeners, one => one.OnItemsLanded(amount));
            if (!isCoins && flyFinishAudio is { } sound)
            {
                AudioController.Instance.PlayAudioAction(sound);
            }
        }

        void OneLanded()
        {
            if (!isCoins && oneItem && flyFinishAudio is null)
            {
                AudioController.Instance.PlayAudioAction(AudioActionType.ItemRewardFlyFinish);
            }
        }
    }

    /// <summary>The flights of several things at once. Make them before the player gets the things: the counters remember what they show now.</summary>
    public Tween Show(IEnumerable<StoreContainer> items, Vector2 spawnPosition)
    {
        Sequence flights = new();
        foreach (StoreContainer item in items)
        {
            flights.With(Show(item.Type, spawnPosition, item.Amount, oneItem: false));
        }
        return flights;
    }

    /// <summary>The flight of anything to any place.</summary>
    /// <param name="spawnPosition">From here, in the world.</param>
    /// <param name="targetPosition">To here.</param>
    /// <param name="amount">How many icons.</param>
    /// <param name="firstItemAnimationDuration">Until the first one has landed and burst.</param>
    /// <param name="vfxType">The effect that shows such an item.</param>
    /// <param name="onItemCollected">The first one has landed.</param>
    /// <param name="onEveryItemCollected">One has landed.</param>
    /// <param name="moveDelay">They gather where they begin before they leave.</param>
    /// <param name="onFirstElementStartFly">The first one leaves.</param>
    /// <param name="parent">They move along with it until they leave.</param>
    /// <param name="calculateItemDurationBySpeed">A long way takes longer than a short one.</param>
    /// <param name="findTarget">Where the place is by now, should it move meanwhile.</param>
    public static Sequence Show<T>(
        T item,
        Vector2 spawnPosition,
        Vector2 targetPosition,
        int amount,
        out float firstItemAnimationDuration,
        VfxType vfxType,
        Action? onItemCollected = null,
        Action? onEveryItemCollected = null,
        bool moveDelay = false,
        Action? onFirstElementStartFly = null,
        Node? parent = null,
        bool calculateItemDurationBySpeed = true,
        Func<Vector2>? findTarget = null) where T : struct, Enum
    {
        Sequence flight = new();
        firstItemAnimationDuration = 0;
        float offset = moveDelay ? StartOffsetOfWaiting : StartOffset;
        for (int i = 0; i < amount; i++)
        {
            var effect = (CollectItemsVfxGeneric<T>)VfxPool.Instance.GetPoolItem(vfxType, parent ?? VfxPool.Instance)!;
            (effect.Active, effect.FindEnd) = (false, findTarget);
            float start = i * TimeBetweenItems;
            flight.At(start, () => effect.Active = true);
            Tween fly = effect.Show(item, spawnPosition, targetPosition, offset, moveDelay, calculateItemDurationBySpeed);
            Sequence one = new();
            if (parent is not null)
            {
                effect.Scale /= parent.WorldScale;
                one.Then(() => VfxPool.Instance.AddInPlace(effect));
            }
            one.Then(fly);
            one.At(fly.FullDuration - BaseVfx.FlyFinishEffectVfxTime, (i == 0 ? onItemCollected : null) + onEveryItemCollected ?? Nothing);
            one.WhenEnded(() => VfxPool.Instance.ReleasePoolItem(effect));
            firstItemAnimationDuration = i == 0 ? one.FullDuration : firstItemAnimationDuration;
            flight.At(start + (moveDelay ? WaitingTime : 0), one);
        }
        return flight.At(offset, onFirstElementStartFly ?? Nothing);

        static void Nothing()
        {
        }
    }

    /// <summary>Of two with the same priority, the one that was there first.</summary>
    public CollectItemVfxAnchor? FindVfxAnchor(PlayerItem item) =>
        _vfxAnchors.Where(anchor => anchor.Items.Contains(item)).MinBy(static anchor => anchor.Priority);

    private static Vector2 FindTarget(CollectItemVfxAnchor? anchor)
    {
        Vector2 target = anchor?.FindLanding() ?? Vector2.Zero;
        anchor?.CacheCurrentItemCount();
        return target;
    }
}
