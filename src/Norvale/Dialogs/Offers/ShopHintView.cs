using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Dialogs;

/// <summary>The cell of one kind of item in an offer.</summary>
public sealed class ShopHintView : Node
{
    private readonly RewardCell _cell;

    public ShopHintView(PlayerItem item)
    {
        string icon = ReceiveItemView.GetRewardImage(item);
        _cell = item == PlayerItem.NoAds ? RewardCell.SmallWithWords(icon, "") : RewardCell.Small(icon, "");
        Size = _cell.Size;
        (_cell.Anchor, _cell.LowerLeftOffset, _cell.UpperRightOffset) = (Anchor.Fill, Vector2.Zero, Vector2.Zero);
        Add(_cell);
    }

    /// <summary>Its width and its text stay as they are, however many cells there are.</summary>
    public bool UseCurrentScaleSettings { get; init; }

    public Picture Icon => _cell.Icon;

    public Label Amount => _cell.Amount;

    public void ReInit(string value) => (Amount.Text, Active) = (value, true);

    /// <param name="textColor">Of the letters.</param>
    /// <param name="outlineColor">Null for none.</param>
    /// <param name="outlineWidth">Only with a color.</param>
    public void SetHintsCountTextColor(SKColor textColor, SKColor? outlineColor, float outlineWidth)
    {
        (Amount.Color, Amount.OutlineColor) = (textColor, outlineColor ?? SKColors.Transparent);
        Amount.OutlineWidth = outlineColor is null ? Amount.OutlineWidth : outlineWidth;
    }

    /// <summary>A width or a text size of 0 changes nothing.</summary>
    public void SetElementScaleSettings(float preferredWidth, float textMaxSize, float spacing)
    {
        if (UseCurrentScaleSettings)
        {
            return;
        }
        Size = preferredWidth == 0 ? Size : Size with { X = preferredWidth };
        Amount.Style = textMaxSize == 0 ? Amount.Style : Amount.Style with { Size = textMaxSize };
        ((Group)Amount.Parent!).Spacing = spacing;
    }

    public void UpdatePosition(float x, float y) => Position = new Vector2(x, y);
}

/// <summary>How a row with so many cells looks. What is 0 stays as it is.</summary>
/// <param name="HintsCountRange">The first and the last number of cells that it is for.</param>
public sealed record HintsSizeSettings((int First, int Last) HintsCountRange)
{
    public float Scale { get; init; } = 1;

    /// <summary>Between the cells.</summary>
    public float Spacing { get; init; }

    public Insets Paddings { get; init; }

    public float ElementPreferredWidth { get; init; }

    public float ElementTextMaxSize { get; init; }

    /// <summary>Between the picture and the amount.</summary>
    public float ElementSpacing { get; init; } = 2;

    /// <summary>Of the main reward, where one stands beside the row.</summary>
    public float RewardScale { get; init; } = 1;
}
