/*
 * Keeps a list of items for each key, beside the template that can make more. Setup fills the
 * lists through Fill, Make and Store, spread over frames, and GetPoolItem can only serve keys that
 * it has reached. An ordinary item leaves its list when GetPoolItem lends it and returns in
 * ReleasePoolItem, and IsFree follows it. A single instance stays in its list even while lent, and
 * is never marked free.
 */
using Kiln;

namespace QuenMark.Utils.Pool;

/// <summary>Lends nodes by their key. It is filled while the game starts, and grows when everything is out.</summary>
public abstract class BaseEntityPool<TPool, TItem, TSettings> : BaseMonoSystem<TPool>
    where TPool : class
    where TItem : BasePoolItem
    where TSettings : BasePoolSettings
{
    private readonly Dictionary<object, Func<BasePoolItem>> _poolableItems = [];
    private readonly Dictionary<object, List<TItem>> _pool = [];

    /// <summary>Where items live through their first frame without showing.</summary>
    private readonly Node _cradle = new() { Anchor = Anchor.Fill, Alpha = 0, TakesInput = false };

    private TSettings _settings = null!;

    protected BaseEntityPool() => Add(_cradle);

    public required TSettings PoolSettings { get; init; }

    public override async Task Setup()
    {
        await base.Setup();
        // Needed before the first Fill, because Make asks these settings whether an item belongs
        // here.
        _settings = GetPoolSettings();
        await Wait.Frame();
        int count = 0;
        foreach (Func<BasePoolItem> template in _settings.Items)
        {
            count += Fill(template);
            // With a CreateCount of 10, sizes 6 and 4 reach 10 and the next template follows in
            // the same frame; 6 and 5 make 11 and end it.
            if (count > _settings.CreateCount)
            {
                await Wait.Frame();
                count = 0;
            }
        }
        if (count > 0)
        {
            await Wait.Frame();
        }
    }

    /// <summary>Null when no template has the key.</summary>
    public virtual TItem? GetPoolItem(object key, Node? parent = null)
    {
        if (!_pool.TryGetValue(key, out List<TItem>? free))
        {
            return null;
        }
        free.RemoveAll(static item => item.IsDestroyed); // a single instance can go down with the screen that it is on
        if (free.Count == 0)
        {
            // Skips the cradle, since LayDown would switch the item off a frame later, when it is
            // already lent.
            Store(Make(_poolableItems[key]), lives: false);
        }
        TItem item = free[^1];
        if (item.IsSingleInstance)
        {
            item.ReleasePoolItem();
        }
        else
        {
            free.RemoveAt(free.Count - 1);
            item.IsFree = false;
        }
        item.Active = true;
        try
        {
            item.InitializePoolItem();
        }
        catch
        {
            // The item has left its list by now and would be lost to the pool. IsFree is already
            // false, so the release is not turned away.
            ReleasePoolItem(item);
            throw;
        }
        parent?.Add(item);
        return item;
    }

    public virtual void ReleasePoolItem(TItem poolItem)
    {
        // It may have gone down with its screen, be back already, or have come from elsewhere.
        if (poolItem.IsDestroyed || poolItem.IsFree || !_pool.TryGetValue(poolItem.GetKey(), out List<TItem>? free))
        {
            return;
        }
        if (!poolItem.IsSingleInstance || poolItem.NeedDeactivateSingleInstance)
        {
            poolItem.Active = false;
            Add(poolItem);
        }
        if (!poolItem.IsSingleInstance)
        {
            free.Add(poolItem);
            poolItem.IsFree = true;
        }
        // Comes last, so an ordinary item that releases itself again from here is already marked
        // free and is turned away.
        poolItem.ReleasePoolItem();
    }

    public virtual TSettings GetPoolSettings() => PoolSettings;

    /// <summary>The first item tells what the template is like, so there is always one.</summary>
    private int Fill(Func<BasePoolItem> template)
    {
        TItem item = Make(template);
        int size = item.GetInitPoolSize();
        // A size of 0 still leaves the sample item in the pool, but asleep and not counted by
        // Setup.
        bool lives = item.NeedActivateOnInit && size > 0;
        _poolableItems[item.GetKey()] = template;
        _pool[item.GetKey()] = new List<TItem>(size);
        Store(item, lives);
        for (int i = 1; i < size; i++)
        {
            Store(Make(template), lives);
        }
        return size;
    }

    /// <summary>
    /// An item of the wrong type, or one that the filter refuses, throws, and during the filling
    /// that ends Setup.
    /// </summary>
    private TItem Make(Func<BasePoolItem> template)
    {
        BasePoolItem item = template();
        return item is TItem made && _settings.AssetFilter(item)
            ? made
            : throw new InvalidOperationException($"{item} does not belong into {GetType().Name}.");
    }

    private void Store(TItem item, bool lives)
    {
        // A single instance must not count as free, or ReleasePoolItem would ignore its return.
        item.IsFree = !item.IsSingleInstance;
        _pool[item.GetKey()].Add(item);
        if (lives)
        {
            _cradle.Add(item);
            LayDown(item).Forget();
        }
        else
        {
            item.Active = false;
            Add(item);
        }
    }

    private async Task LayDown(TItem item)
    {
        await Wait.Frame();
        item.Active = false;
        Add(item);
    }
}
