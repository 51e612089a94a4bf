/*
 * Lays out the reward tiles in rows of four, turning back in the middle row, and puts an arrow
 * halfway between neighbors on the way, all from the positions that PlaceOf gives.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>All steps of the rewards. The way winds to the right, to the left, and to the right again, where the great prize ends it.</summary>
public sealed class SimpleEventsChainOfTilesView : Node
{
    private const int Columns = 4;
    private const float Gap = 32;

    private static readonly Vector2 Step = RewardTile.TileSize + new Vector2(Gap);

    public SimpleEventsChainOfTilesView()
    {
        Size = new Vector2(Theme.ContentWidth, 3 * Step.Y - Gap);
        for (int i = 0; i < Tiles.Length; i++)
        {
            bool isLast = i == Tiles.Length - 1;
            Vector2 place = PlaceOf(i), way = i == 0 ? Vector2.Zero : place - PlaceOf(i - 1);
            // The angle follows from the way between two places: going down from index 3 to 4
            // gives -90 degrees, going left from 4 to 5 gives 180.
            SimpleEventsChainOfTilesArrowView? arrow = i == 0 ? null : new()
            {
                Position = place - way / 2,
                Rotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI,
            };
            Tiles[i] = new SimpleEventsChainsTileView(isLast) { ArrowToThisReward = arrow };
            // Half of the last tile's extra width moves it to the right, so its left edge stays
            // where that of an ordinary tile would be.
            Tiles[i].Position = isLast ? place + new Vector2((Tiles[i].Size.X - RewardTile.TileSize.X) / 2, 0) : place;
            Add(Tiles[i]);
            if (arrow is not null)
            {
                Add(arrow);
            }
        }
    }

    public SimpleEventsChainsTileView[] Tiles { get; } = new SimpleEventsChainsTileView[SimpleEventInfo.FixedRewardsAmountForSimpleEvent];

    private static Vector2 PlaceOf(int index)
    {
        (int row, int column) = (index / Columns, index % Columns);
        // Mirrors the middle row: index 5 has column 1, which becomes 2, so x is half a step right
        // of the center and y is 0.
        column = row == 1 ? Columns - 1 - column : column;
        return new Vector2((column - (Columns - 1) / 2f) * Step.X, (1 - row) * Step.Y);
    }
}
