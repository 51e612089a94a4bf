/*
 * Checks that the welcome gift is offered at level 7 but not at 6 or 8, pays 150 coins and stays
 * gone after a restart.
 */
using Norvale.Data;
using Norvale.GameLogicModules;

namespace Norvale.Tests;

public sealed class WelcomeGiftTests
{
    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void TheGiftWaitsBeforeOneLevelAndComesOnce(int level, bool isThere)
    {
        using StartedGame game = new(prepare: () => StartedGame.BeAt(level));
        WelcomeGiftLogicModule gift = GameLogic.Instance.WelcomeGift;
        Assert.Equal(isThere, gift.IsDialogAvailable);
        int coins = Player.Coins;
        gift.GiveGift();
        // The payment does not depend on the dialog: levels 6 and 8 get their 150 coins too.
        Assert.Equal((coins + 150, false), (Player.Coins, gift.IsDialogAvailable));
        using StartedGame again = new(game.Host.Restart());
        Assert.False(GameLogic.Instance.WelcomeGift.IsDialogAvailable);
    }
}
