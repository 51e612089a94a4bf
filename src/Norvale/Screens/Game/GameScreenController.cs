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
    private readonly GameScreenView _view;

    public GameScreenController()
    {
        (_view, _hintPurse) = (new GameScreenView(CrosswordController), new HintPurse(CrosswordController));
        GameScreenLocker = new GameScreenLocker(AlphabetController, FingerUsingTutorial.On(CrosswordController));
        _bannerView = new GameScreenBannerView(bottom => _view.BottomInset = bottom);
        Add(_view, GameScreenLocker);
        CrosswordController.Traits.Add(new ParachuteTutorialLogic());
        CrosswordController.WordDelivered += PlayWordSound;
        _view.ShuffleButton.Clicked += ShuffleAlphabet;
        _view.BackButton.Clicked += () => OnBack(force: false);
        _view.DictionaryButton.Clicked += OnDictionaryClick;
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

    public GameAlphabetView AlphabetView => _view.AlphabetView;

    public GameAlphabetController AlphabetController => AlphabetView.GameAlphabetController;

    public CurrentWordController CurrentWordController => AlphabetView.CurrentWordController;

    public GameScreenRewardedButton GameScreenRewardedButton => _view.GameScreenRewardedButton;

    /// <summary>Leaves only some of the screen to touch.</summary>
    public GameScreenLocker GameScreenLocker { get; }

    public LevelInfo LevelInfo { get; private set; } = null!;

    public GameState State { get; private set; }

    private void OnDictionaryClick()
    {
        DialogsManager.Instance.ShowDictionaryDialog();
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
        AnalyticsController.Instance.TrackOpenDictionary(LevelInfo);
    }
}
