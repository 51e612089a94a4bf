using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.Dialogs.Settings;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>The menu: the way into the next level, what the player has, and the doors to everything else.</summary>
public sealed class MainMenuPanelController : BaseMainScreenPanelController
{
    private const float Column = Host.CanvasWidth;

    private readonly PushButton _dictionaryButton = Buttons.Card("dictionary");

    public MainMenuPanelController()
    {
        (_dictionaryButton.Anchor, _dictionaryButton.Position) = (Anchor.Bottom, new Vector2(288, 130));
        _dictionaryButton.Clicked += static () => DialogsManager.Instance.ShowDictionaryDialog();
        Add(
            Corner(new MilesView(), left: 24, top: 64),
            Corner(new CoinsView { AnalyticParameterShopOpenSource = "main_screen" }, left: 224, top: 64),
            Corner(new SettingsButtonView(), left: 624, top: 64),
            new PlaneTrail(),
            new GameLogo(),
            new StageTicket { Anchor = Anchor.Bottom, Position = new Vector2(0, 294) },
            new PlayGameButton { Anchor = Anchor.Bottom, Position = new Vector2(0, 130) },
            _dictionaryButton);
    }

    public override MainScreenPanel ScreenPanel => MainScreenPanel.MainMenu;

    public override void BeforeShow() => _dictionaryButton.Active = GameSettings.Instance.DictionarySettings.Unlocked;

    public override void Show(bool isPanelSelected, bool withFade) => OnScreenPanelSelect();

    public override void OnScreenPanelChangeStart()
    {
    }

    /// <summary>Counted from the upper left of the play column, which stays in the middle of a wide window.</summary>
    private static Node Corner(Node node, float left, float top)
    {
        node.Anchor = Anchor.Top;
        node.Position = new Vector2(left + node.Size.X / 2 - Column / 2, -top);
        return node;
    }
}
