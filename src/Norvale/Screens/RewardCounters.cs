using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>Miles and coins above a dialog that gives some: they land here.</summary>
public sealed class RewardCounters : Node
{
    /// <param name="shopOpenSource">Where the shop was opened, in analytics.</param>
    public RewardCounters(string shopOpenSource)
    {
        Anchor = Anchor.Top;
        Add(
            new MilesView(anchorPriority: -1) { Position = new Vector2(-244, -64) },
            new CoinsView(anchorPriority: -1) { Position = new Vector2(-28, -64), AnalyticParameterShopOpenSource = shopOpenSource });
    }
}
