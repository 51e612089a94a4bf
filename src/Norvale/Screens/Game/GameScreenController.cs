using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>The screen on which a level is played: it judges the traced words and brings the level to its end.</summary>
public sealed partial class GameScreenController : BaseScreenController, IGameAlphabetListener
{
    /// <summary>How wide the board is in any window.</summary>
    private const float ColumnWidth = Host.CanvasWidth;

    /// <summary>From the top of the strip to the bottom of the wheel, with room above the strip.</summary>
    private const float ControlsHeight = 537;
    private const float HeaderHeight = 120, DictionaryButtonX = -16;
    private const float WithoutBannerBottomOffset = 39;

    private readonly Node _gameBoardCanvasGroup;
    private readonly GameBoard _gameBoard;
    private readonly PushButton _shuffleButton = Buttons.Round("shuffle");
    private readonly BonusWordsView _bonusWordsView = new();
    private readonly HintView[] _hintViews =
    [
        new HintView(PlayerItem.Lamp, "lamp"),
        new HintView(PlayerItem.Finger, "finger"),
        new HintView(PlayerItem.Plane, "plane", isOnTheRight: true),
    ];

    private readonly Pill _levelNumber = Pills.Glass("");
    private readonly PushButton _dictionaryButton = Buttons.Small("dictionary");

    public GameScreenController()
    {
        CurrentWordController = new CurrentWordController { Anchor = Anchor.Bottom, Position = new Vector2(0, 473) };
        AlphabetController = new GameAlphabetController
        {
            CurrentWordController = CurrentWordController,
            Anchor = Anchor.Bottom,
            Position = new Vector2(0, 205),
        };
        _gameBoard = new GameBoard(CrosswordController, MakeControls())
        {
            Anchor = Anchor.Fill,
            Padding = new Insets(Theme.ScreenMargin, Theme.ScreenMargin, HeaderHeight, WithoutBannerBottomOffset),
        };
        _gameBoardCanvasGroup = new Node
        {
            Anchor = new Anchor(new Vector2(0.5f, 0), new Vector2(0.5f, 1)),
            LowerLeftOffset = new Vector2(-ColumnWidth / 2, 0),
            UpperRightOffset = new Vector2(ColumnWidth / 2, 0),
            Children = { _gameBoard, MakeHeader() },
        };
        GameScreenLocker = new GameScreenLocker(FingerUsingTutorial.On(CrosswordController));
        Add(_gameBoardCanvasGroup, GameScreenLocker);
        CrosswordController.Traits.Add(new ParachuteTutorialLogic());
        _shuffleButton.Clicked += ShuffleAlphabet;
    }

    public enum GameState
    {
        Default = 0,
        Pause = 1,

        /// <summary>All words are found.</summary>
        Complete = 2,
    }

    /// <summary>A word has been judged.</summary>
    public event Action<string, SelectWordResult>? OnWordSelectedCallback;

    /// <summary>The letters have their new places.</summary>
    public event Action? OnShuffleAlphabet;

    /// <summary>The player touches the screen: whoever plays something long may hurry.</summary>
    public event Action? OnSpeedUpAnimation;

    public override AppScreenType AppScreenType => AppScreenType.Game;

    public CrosswordController CrosswordController { get; } = new();

    public GameAlphabetController AlphabetController { get; }

    public CurrentWordController CurrentWordController { get; }

    /// <summary>Coins for watching an ad.</summary>
    public GameScreenRewardedButton GameScreenRewardedButton { get; } = new();

    /// <summary>Leaves only some of the screen to touch.</summary>
    public GameScreenLocker GameScreenLocker { get; }

    public LevelInfo LevelInfo { get; private set; } = null!;

    public GameState State { get; private set; }

    private Node MakeControls() => new()
    {
        Size = new Vector2(ColumnWidth, ControlsHeight),
        Children =
        {
            AlphabetController,
            CurrentWordController,
            At(_bonusWordsView, -288, 369),
            At(_hintViews[0], -288, 221),
            At(_hintViews[1], -288, 73),
            At(_shuffleButton, 288, 369),
            At(GameScreenRewardedButton, 288, 221),
            At(_hintViews[2], 288, 73),
        },
    };

    private Node MakeHeader()
    {
        PushButton back = Buttons.Small("back");
        back.Clicked += () => OnBack(force: false);
        _dictionaryButton.Clicked += OpenDictionary;
        _levelNumber.Pivot = new Vector2(0, 0.5f);
        return new Node
        {
            Anchor = Anchor.Top,
            Children = { Below(back, -300), Below(_levelNumber, -248), Below(_dictionaryButton, DictionaryButtonX), Below(new CoinsView { AnalyticParameterShopOpenSource = "game_screen_coins_button" }, 140), Below(new SettingsButtonView(), 300) },
        };
    }

    private void OpenDictionary()
    {
        DialogsManager.Instance.ShowDictionaryDialog();
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
        AnalyticsController.Instance.TrackOpenDictionary(LevelInfo.Type, Locale, LevelInfo.LevelId);
    }

    private static Node Below(Node node, float x)
    {
        node.Position = new Vector2(x, -62);
        return node;
    }

    private static Node At(Node node, float x, float y)
    {
        (node.Anchor, node.Position) = (Anchor.Bottom, new Vector2(x, y));
        return node;
    }
}
