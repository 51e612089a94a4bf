/*
 * Shows a reward's icon above its amount and keeps the reward itself, so that the tile can later
 * send it flying from the icon and recolor the amount.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;
using SkiaSharp;

namespace Norvale.Dialogs;

/// <summary>A reward on its tile: a picture over the amount.</summary>
public sealed class SimpleEventsChainOfTilesRewardView : UIItemBase
{
    private const float IconSize = 60, SmallIconSize = 42;

    private readonly Picture _icon = new() { Fit = PictureFit.Inside };
    private readonly Label _amount = new(Texts.Small);

    public SimpleEventsChainOfTilesRewardView() => Add(new Column { Spacing = 4, Children = { _icon, _amount } });

    public Node IconTransform => _icon;

    public Label Amount => _amount;

    public StoreContainer RewardInfo { get; private set; } = new();

    /// <param name="isSmall">Whether two rewards share a tile.</param>
    public void Initialize(Art? icon, string amount, SKColor color, StoreContainer reward, bool isSmall)
    {
        RewardInfo = reward;
        // The width is also the side of the square icon set next, so it must be assigned first: 42
        // for a small view, otherwise 60.
        Size = new Vector2(isSmall ? SmallIconSize : IconSize, RewardTile.TileSize.Y);
        (_icon.Art, _icon.Size) = (icon, new Vector2(Size.X));
        (_amount.Style, _amount.Text) = (isSmall ? Texts.Chip : Texts.Small, amount);
        _amount.Color = color;
    }
}
