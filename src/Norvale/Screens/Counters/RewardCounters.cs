using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>Miles and coins above a dialog that gives some: they land here.</summary>
public sealed class RewardCounters : Node
{
    /// <summary>Of a dialog that lies above others.</summary>
    private const int HighPriority = -3;

    private readonly bool _coversOthers;
    private readonly MilesView _miles;
    private readonly CoinsView _coins;

    /// <param name="shopOpenSource">Where the shop was opened, in analytics.</param>
    /// <param name="coversOthers">
    /// Whether to take the places of the counters below, on the screen or in a dialog. What those do not count comes in from the side.
    /// </param>
    public RewardCounters(string shopOpenSource, bool coversOthers = true)
    {
        (_coversOthers, Anchor) = (coversOthers, Anchor.Fill);
        int priority = coversOthers ? HighPriority : -1;
        _miles = new(priority) { Anchor = Anchor.TopLeft, Position = new Vector2(116, -64) };
        _coins = new(priority) { Anchor = Anchor.TopLeft, Position = new Vector2(332, -64), AnalyticParameterShopOpenSource = shopOpenSource };
        Add(_miles, _coins);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_coversOthers || ScreensRouter.IsNull)
        {
            return;
        }
        if (Host.Current.Stage.FindAll<RewardCounters>().FindLast(other => other != this) is { } below)
        {
            Cover(below._miles, _miles);
            Cover(below._coins, _coins);
        }
        else
        {
            BaseScreenController screen = ScreensRouter.Instance.Screens[ScreensRouter.Instance.CurrentScreen];
            Cover(screen.Find<MilesView>(), _miles);
            Cover(screen.Find<CoinsView>(), _coins);
            FadeInOverDialogs();
        }
    }

    /// <summary>The counters of a screen do not show through a dialog that has just closed, so there is nothing to cover yet.</summary>
    private void FadeInOverDialogs()
    {
        Alpha = 1;
        if (Host.Current.Stage.FindAll<SceneryCover>().Exists(cover => cover.IsLive && cover.Parent != Parent))
        {
            Alpha = 0;
            this.FadeTo(1, Theme.ScrimTime);
        }
    }

    /// <summary>Both hold on to a corner of the window.</summary>
    private static void Cover(Node? covered, Node counter)
    {
        counter.Active = covered?.Active == true;
        if (covered is not null)
        {
            (counter.Anchor, counter.Position) = (covered.Anchor, covered.Position);
        }
    }
}
