/*
 * Builds the game screen and sets the fixed places of its parts: the board with the crossword and
 * controls, and the header above it. The constructor creates the wheel and the current word, wraps
 * them in AlphabetView, hands them to the board through MakeControls and then adds the header.
 * Buttons and hint views are exposed as properties, so that their behaviour can be attached
 * elsewhere. Later changes come through BottomInset and UpdateHeaderViews.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;

namespace Norvale.Screens;

/// <summary>Where everything on the game screen stands.</summary>
public sealed class GameScreenView : Node
{
    /// <summary>From the top of the strip to the bottom of the wheel, with room above the strip.</summary>
    private const float ControlsHeight = 537;
    /// <summary>
    /// Kept free at the top of the board as padding, because the header is laid over it and not
    /// stacked above it.
    /// </summary>
    private const float HeaderHeight = 120;

    private readonly GameBoard _gameBoard;
    private readonly Pill _levelNumber = Pills.Glass("");

    public GameScreenView(CrosswordController crossword)
    {
        // Both offsets are measured up from the bottom edge of the controls: the current word sits
        // at 473, above the wheel at 205.
        CurrentWordController currentWord = new() { Anchor = Anchor.Bottom, Position = new Vector2(0, 473) };
        GameAlphabetController alphabet = new() { CurrentWordController = currentWord, Anchor = Anchor.Bottom, Position = new Vector2(0, 205) };
        AlphabetView = new GameAlphabetView(alphabet, currentWord);
        // MakeControls reads AlphabetView, so that property has to be set before this line.
        _gameBoard = new GameBoard(crossword, MakeControls())
        {
            Anchor = Anchor.Fill,
            Padding = new Insets(Theme.ScreenMargin, Theme.ScreenMargin, HeaderHeight, GameScreenBannerView.WithoutBannerBottomOffset),
        };
        Anchor = Anchor.Fill;
        Add(_gameBoard);
        AddHeader();
    }

    public GameAlphabetView AlphabetView { get; }

    public PushButton BackButton { get; } = Buttons.Small("back");

    public PushButton DictionaryButton { get; } = Buttons.Small("dictionary");

    public PushButton ShuffleButton { get; } = Buttons.Round("shuffle");

    public BonusWordsView BonusWordsView { get; } = new();

    /// <summary>Coins for watching an ad.</summary>
    public GameScreenRewardedButton GameScreenRewardedButton { get; } = new();

    /// <summary>
    /// MakeControls picks these by index: the first two go to the left column and the third to the
    /// right. A change of order here moves the hints on the screen.
    /// </summary>
    public HintView[] HintViews { get; } =
    [
        new HintView(PlayerItem.Lamp, "lamp"),
        new HintView(PlayerItem.Finger, "finger"),
        new HintView(PlayerItem.Plane, "plane", isOnTheRight: true),
    ];

    /// <summary>Room for the banner.</summary>
    public float BottomInset
    {
        // Replaces only the bottom padding. The side margins and the header's room stay as the
        // constructor set them.
        set => _gameBoard.Padding = _gameBoard.Padding with { Bottom = value };
    }

    /// <param name="level">Counts from 0.</param>
    public void UpdateHeaderViews(int level)
    {
        // Level 0 is shown to the player as 1.
        _levelNumber.Caption.Text = Localization.Instance.Controller.GetFormatted(LocalizationKeys.MainScreenPlayButtonTitleKey, level + 1);
        GameScreenRewardedButton.Active = GameSettings.Instance.GameScreenRewardedButtonSettings.Unlocked;
        DictionaryButton.Active = GameSettings.Instance.DictionarySettings.Unlocked;
    }

    /// <summary>
    /// Two columns stand 288 units to either side of the middle, in rows at 73, 221 and 369, which
    /// is 148 apart. The wheel and the current word bring their own positions from the constructor.
    /// </summary>
    private Node MakeControls() => new()
    {
        Size = new Vector2(Host.CanvasWidth, ControlsHeight),
        Children =
        {
            AlphabetView.GameAlphabetController,
            AlphabetView.CurrentWordController,
            At(BonusWordsView, -288, 369),
            At(HintViews[0], -288, 221),
            At(HintViews[1], -288, 73),
            At(ShuffleButton, 288, 369),
            At(GameScreenRewardedButton, 288, 221),
            At(HintViews[2], 288, 73),
        },
    };

    private void AddHeader()
    {
        // The pivot is at the left middle, so a longer number grows to the right and not back over
        // the back button.
        _levelNumber.Pivot = new Vector2(0, 0.5f);
        // One line, as far as the dictionary.
        (_levelNumber.Caption.MaxWidth, _levelNumber.Caption.Style) = (138, _levelNumber.Caption.Style with { ShrinksTo = 0.5f });
        CoinsView coins = new() { AnalyticParameterShopOpenSource = "game_screen_coins_button" };
        Add(
            InCorner(BackButton, Anchor.TopLeft, 60),
            InCorner(_levelNumber, Anchor.TopLeft, 112),
            InCorner(DictionaryButton, Anchor.TopRight, -380),
            InCorner(coins, Anchor.TopRight, -220),
            InCorner(new SettingsButtonView(), Anchor.TopRight, -60));
    }

    /// <summary>
    /// Gives every header item the same line, 62 units below the top edge. Items in the right
    /// corner need a negative x to lie inside the screen.
    /// </summary>
    private static Node InCorner(Node node, Anchor corner, float x)
    {
        (node.Anchor, node.Position) = (corner, new Vector2(x, -62));
        return node;
    }

    /// <summary>
    /// Hands the node back so that it can be placed right inside the list of children. The x counts
    /// from the middle and the y up from the bottom.
    /// </summary>
    private static Node At(Node node, float x, float y)
    {
        (node.Anchor, node.Position) = (Anchor.Bottom, new Vector2(x, y));
        return node;
    }
}
