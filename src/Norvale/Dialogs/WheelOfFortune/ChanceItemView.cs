/*
 * Shows one prize as a cell with its picture, its amount and its chance in percent. Initialize
 * overwrites all that depends on the prize, so a pooled cell can be filled again without a reset.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Services.Localization;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>A prize and its chance.</summary>
public sealed class ChanceItemView : UIItemBase
{
    public static readonly Vector2 CellSize = new(252, 92);

    private readonly Picture _itemImage = new() { Size = new Vector2(60) };
    /// <summary>
    /// The limit keeps the amount clear of the chance: 16 + 60 + 10 + 84 ends at 170 of the cell's
    /// 252.
    /// </summary>
    private readonly Label _amountLabel = new(Texts.Row) { MaxWidth = 84 };
    private readonly Label _chanceLabel = new(Texts.Small with { Color = Theme.SoftInk })
    {
        Anchor = Anchor.Right,
        Pivot = new Vector2(1, 0.5f),
        Position = new Vector2(-18, 0),
    };

    public ChanceItemView() => Add(
        new Picture(Plates.Inset) { Anchor = Anchor.Fill },
        new Row
        {
            Anchor = Anchor.Left,
            Pivot = new Vector2(0, 0.5f),
            Position = new Vector2(16, 0),
            Spacing = 10,
            Children = { _itemImage, _amountLabel },
        },
        _chanceLabel);

    public void Initialize(ItemChanceInfo chanceInfo)
    {
        _itemImage.Art = chanceInfo.ItemIcon;
        // A single item shows its picture alone; an amount of 3 shows the text too.
        _amountLabel.Active = chanceInfo.Amount > 1;
        _amountLabel.Text = chanceInfo.AmountText;
        _chanceLabel.Text = Numbers.WritePercent(chanceInfo.Chance);
    }
}
