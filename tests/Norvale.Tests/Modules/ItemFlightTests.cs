/*
 * Follows collected items from where they appear to the counter they fly to, inside a started
 * game. One test holds coins on a moving parent before they leave; the other closes the dialog
 * above the main screen and compares the landing place with the counter there.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Modules;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class ItemFlightTests
{
    [Fact]
    public void ItemsMayWaitOnWhatMovesBeforeTheyLeave()
    {
        using StartedGame game = StartedGame.AtLevel(990);
        Node lid = new() { Scale = new Vector2(2) };
        game.Host.Stage.Add(lid);
        Tween flight = CollectItemsVfxManager.Instance.Show(
            PlayerItem.Coins, new Vector2(0, -5), 3, oneItem: true, moveDelay: true, parent: lid, calculateItemDurationBySpeed: false);
        // The wait of 1.5 s, two gaps of 0.1 s between three coins, a flight of 0.7 s and the
        // closing effect add up to the full length.
        Assert.Equal(1.5f + 2 * 0.1f + 0.7f + BaseVfx.FlyFinishEffectVfxTime, flight.FullDuration, 0.01f);
        game.Host.StepFor(1);
        List<CollectPlayerItemsVfx> coins = lid.FindAll<CollectPlayerItemsVfx>();
        // The lid is scaled by 2, yet the coins on it must keep a world scale of 1.
        Assert.Equal([1, 1, 1], coins.Select(static coin => MathF.Round(coin.WorldScale.X, 3)));
        float before = coins[0].WorldPosition.X;
        lid.Position += new Vector2(100, 0);
        Assert.Equal(before + 100 / Node.UnitsPerWorld, coins[0].WorldPosition.X, 0.01f);
        // Now 1.8 s have passed, and the last coin leaves at 1.5 + 0.2 = 1.7 s, so the lid must be
        // empty.
        game.Host.StepFor(0.8f);
        Assert.Empty(lid.FindAll<CollectPlayerItemsVfx>());
        game.Host.StepUntil(() => coins.TrueForAll(static coin => !coin.IsLive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CoinsOfAClosedDialogFindTheCounterBelowIt(bool windowChanges)
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        StartedGame.Dialogs.ShowShopDialog("");
        game.Host.StepFor(1);
        CollectItemsVfxManager.Instance.Show(PlayerItem.Coins, new Vector2(0, -5), 1, oneItem: true);
        StartedGame.Dialogs.CloseLastActiveDialog();
        game.Host.StepFor(1);
        if (windowChanges)
        {
            // Resizing while the coin is under way moves the counter, so a landing place worked
            // out at the start would no longer match.
            game.Host.Resize(new Vector2(1920, 1080));
        }
        CollectPlayerItemsVfx coin = game.Host.Stage.FindAll<CollectPlayerItemsVfx>().Single();
        game.Host.StepUntil(() => coin.Find<Picture>() is null); // it has burst
        // The landing place is asked for after the burst, so it reflects the window as it is then.
        Vector2 counter = StartedGame.Router.Screens[AppScreenType.Main].Find<CoinsView>()!.Get<CollectItemVfxAnchor>()!.FindLanding();
        Assert.Equal(0, Vector2.Distance(counter, coin.WorldPosition), 0.01f);
    }
}
