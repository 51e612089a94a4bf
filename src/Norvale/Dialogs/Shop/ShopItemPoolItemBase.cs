using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;
using QuenMark.Utils.Pool;

namespace Norvale.Dialogs;

/// <summary>An entry of the shop, or of an offer's dialog. Its key is a <see cref="ShopItem"/>.</summary>
public abstract class ShopItemPoolItemBase : BasePoolItem
{
    public StoreBundleItem? StoreBundleItem { get; protected set; }

    /// <summary>A bought entry has faded and closed its gap. The next use starts afresh.</summary>
    public override void ReleasePoolItem()
    {
        this.KillTweens();
        Alpha = 1;
    }

    public virtual void ReInit(StoreBundleItem storeBundleItem, ShopItemType shopItemType, PurchasesCallback purchasesCallback) =>
        StoreBundleItem = storeBundleItem;

    public virtual void UpdateLanguage()
    {
    }

    public virtual void UpdatePrices()
    {
    }

    /// <summary>Where a bought item begins its flight, in the world.</summary>
    public virtual Vector2 GetPlayerItemPosition(PlayerItem item) => Vector2.Zero;

    /// <summary>Lets bought items fly from here to their counters, as part of what plays after a purchase.</summary>
    /// <param name="awardAnimation">Receives the flights.</param>
    /// <param name="containers">What was bought.</param>
    /// <param name="oneItem">Whether there is one kind only, which may have a sound of its own.</param>
    /// <param name="plan">When each kind leaves, and how many icons it shows.</param>
    public void FillAwardAnimation(
        Sequence awardAnimation, List<StoreContainer> containers, bool oneItem, Func<PlayerItem, (float Delay, int MostIcons)> plan)
    {
        foreach (IGrouping<PlayerItem, StoreContainer> kind in containers.GroupBy(static container => container.Type))
        {
            if (kind.Key != PlayerItem.None)
            {
                int amount = PlayerItemHelper.IsNonConsumableItem(kind.Key) ? 1 : kind.Sum(static container => container.Amount);
                (float delay, int mostIcons) = plan(kind.Key);
                awardAnimation.At(delay, CollectItemsVfxManager.Instance.Show(kind.Key, GetPlayerItemPosition(kind.Key), amount, oneItem, mostIcons: mostIcons));
            }
        }
    }

    /// <summary>Shows a configured picture behind everything in the node, and a little around it.</summary>
    protected static void LayBehind(Node node, Art? art, Vector2 margin = default)
    {
        if (art is not null)
        {
            Picture picture = new(art) { Anchor = Anchor.Fill, LowerLeftOffset = -margin, UpperRightOffset = margin };
            node.Add(picture);
            picture.SiblingIndex = 0;
        }
    }

    /// <summary>Makes the entry as large as what it shows, with the edge that stands out below a card.</summary>
    protected void TakeSizeOf(Node content)
    {
        float edge = content is OfferCard ? AirmailArt.EdgeHeight : 0;
        content.Position = new Vector2(0, edge / 2);
        Size = PreferredSize = content.Size + new Vector2(0, edge);
    }
}
