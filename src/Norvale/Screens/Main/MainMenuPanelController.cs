/*
 * Builds the whole menu in its constructor: the counters at the top, the play button with a card
 * on either side, and two columns of feature icons. The columns are also given to an
 * EntryIconViewsController, which switches their icons on and off. Being shown and being selected
 * both lead to OnScreenPanelSelect, where the placement for coming to the menu is activated.
 */
using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>The menu: the way into the next level, what the player has, and the doors to everything else.</summary>
public sealed class MainMenuPanelController : BaseMainScreenPanelController
{
    private readonly PushButton _shopButton = Buttons.Card("shop");
    private readonly PushButton _dictionaryButton = Buttons.Card("dictionary");

    public MainMenuPanelController()
    {
        CoinsView coins = new() { AnalyticParameterShopOpenSource = "main_screen_coins_button" };
        // The card has no action of its own and borrows the counter's, so a change to that Click
        // changes both.
        _shopButton.Clicked += coins.Click;
        _dictionaryButton.Clicked += static () => DialogsManager.Instance.ShowDictionaryDialog();
        PlayGameButton playButton = new();
        // The tutorial logic sits on the button itself and points at it, a little off its middle.
        playButton.Traits.Add(new PlayButtonTutorialLogic { IsOnEnable = true }.PointingAt(playButton, fingertip: new Vector2(150, 10)));
        Column left = Entries(-1, new WheelOfFortuneEntryIconView(), new SimpleEventsMainMenuButtonEntryIconView());
        Column right = Entries(1, new LongTermOfferMainMenu(), new NoAdsPromoIconView());
        // Only icons inside these two columns are switched; one placed elsewhere on the panel
        // would be left out.
        Traits.Add(new EntryIconViewsController { ViewsContainers = [left, right] });
        Add(
            InCorner(new MilesView(), Anchor.TopLeft, 24),
            InCorner(coins, Anchor.TopLeft, 224),
            InCorner(new SettingsButtonView(), Anchor.TopRight, -24),
            new PlaneTrail(),
            new GameLogo(),
            Below(new StageTicket(), 0, 294),
            Below(playButton, 0, 130),
            Below(_shopButton, -288, 130),
            Below(_dictionaryButton, 288, 130),
            left,
            right);
    }

    public override MainScreenPanel ScreenPanel => MainScreenPanel.MainMenu;

    /// <summary>
    /// Asked before each showing, so a dictionary unlocked during a level appears on the way back
    /// to the menu.
    /// </summary>
    public override void BeforeShow() => _dictionaryButton.Active = GameSettings.Instance.DictionarySettings.Unlocked;

    /// <summary>
    /// Both arguments are ignored: the panel has no fade of its own, and showing it counts as
    /// selecting it.
    /// </summary>
    public override void Show(bool isPanelSelected, bool withFade) => OnScreenPanelSelect();

    public override void OnScreenPanelSelect()
    {
        // Behind the clouds it is selected once before they have closed: too early for an offer.
        if (ScreensRouter.Instance.CurrentScreen == AppScreenType.Main)
        {
            PlacementsHelper.ActivateOnFromGameScreenToMainMenuTransition();
        }
    }

    public override void OnScreenPanelChangeStart()
    {
    }

    /// <summary>The icons of features, along one side of the screen.</summary>
    /// <param name="side">-1 is the left one.</param>
    private static Column Entries(int side, params ReadOnlySpan<BaseEntryIconView> views)
    {
        // The side gives both the edge and the direction inward: -1 makes the anchor (1 - 1) / 2 =
        // 0 and x = 76, while 1 makes the anchor 1 and x = -76. Other values would not fit this
        // sum.
        Column column = new() { Anchor = Anchor.At((1 + side) / 2, 1), Pivot = new Vector2(0.5f, 1), Position = new Vector2(side * -76, -384), Spacing = 56 };
        column.Add([.. views]);
        return column;
    }

    private static Node Below(Node node, float x, float height)
    {
        (node.Anchor, node.Position) = (Anchor.Bottom, new Vector2(x, height));
        return node;
    }

    /// <param name="x">From the corner to the node's nearer side.</param>
    private static Node InCorner(Node node, Anchor corner, float x)
    {
        (node.Anchor, node.Position) = (corner, new Vector2(x + MathF.CopySign(node.Size.X / 2, x), -64));
        // CopySign gives half the width the sign of x, so the node grows away from its corner: a
        // width of 200 gives 124 for x = 24 and -124 for x = -24. The size is read once, so it has
        // to be known before this call.
        return node;
    }
}
