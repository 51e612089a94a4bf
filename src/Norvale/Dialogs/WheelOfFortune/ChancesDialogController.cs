/*
 * Lists prizes with their chances in a grid of two columns, under a title and a description that
 * the caller supplies. Initialize takes one pooled cell for each prize, and ReleasePoolItem gives
 * them back.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>What can be won, and how likely each of it is.</summary>
public sealed class ChancesDialogController : CardDialogController
{
    private readonly Label _descriptionLabel = new(Texts.Body);
    private readonly Grid _itemsContainer = new() { Columns = 2, Spacing = 16, CellSize = ChanceItemView.CellSize };
    private readonly List<ChanceItemView> _chanceItemViews = [];

    public ChancesDialogController() => Card = new DialogCard { CloseButton = Buttons.Close(), Children = { _descriptionLabel, _itemsContainer } };

    public override object GetKey() => DialogType.Chances;

    /// <summary>
    /// Adds cells without removing earlier ones, so a release has to come between two calls. The
    /// texts arrive already localized.
    /// </summary>
    public void Initialize(string analyticPrefix, string titleText, string descriptionText, IEnumerable<ItemChanceInfo> chanceInfos)
    {
        AnalyticPrefix = analyticPrefix;
        (Card.Title.Text, _descriptionLabel.Text) = (titleText, descriptionText);
        foreach (ItemChanceInfo chance in chanceInfos)
        {
            ChanceItemView view = UIItemsPool.Instance.GetPoolItem<ChanceItemView>(_itemsContainer)!;
            view.Initialize(chance);
            _chanceItemViews.Add(view);
        }
    }

    public override void ReleasePoolItem()
    {
        // Cells are returned first, then the list is emptied, so no cell is released twice.
        _chanceItemViews.ForEach(UIItemsPool.Instance.ReleasePoolItem);
        _chanceItemViews.Clear();
        base.ReleasePoolItem();
    }
}
