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
        (_coversOthers, Anchor) = (coversOthers, Anchor.Top);
        int priority = coversOthers ? HighPriority : -1;
        _miles = new(priority) { Position = new Vector2(-244, -64) };
        _coins = new(priority) { Position = new Vector2(-28, -64), AnalyticParameterShopOpenSource = shopOpenSource };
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
            (_miles.Active, _miles.Position) = (below._miles.Active, below._miles.Position);
            (_coins.Active, _coins.Position) = (below._coins.Active, below._coins.Position);
        }
        else
        {
            BaseScreenController screen = ScreensRouter.Instance.Screens[ScreensRouter.Instance.CurrentScreen];
            Cover(screen, _miles);
            Cover(screen, _coins);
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

    private static void Cover<T>(BaseScreenController screen, T counter) where T : Node
    {
        T? covered = screen.FindAll<T>().FirstOrDefault();
        counter.Active = covered is not null;
        if (covered is not null)
        {
            // By the upper edge that both have in common: a dialog wakes up before it is in its place.
            counter.Position = screen.ToLocal(covered.WorldPosition) - new Vector2(0, screen.Bounds.Max.Y);
        }
    }
}
