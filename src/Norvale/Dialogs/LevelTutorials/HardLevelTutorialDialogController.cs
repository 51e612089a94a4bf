/*
 * Guides the player through the crossword by allowing one word at a time on the wheel. ShowDialog
 * moves the wheel and the current word into this dialog and subscribes to their events;
 * ReleasePoolItem undoes both. Each selection reaches OnWordSelected, which shows the hand again
 * after a wrong word, calls GoOn after a right one and Leave after the last. GiveWheelBack lets
 * the game screen's side end the lesson as well.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Leads through a level word by word: only the letter wheel can be touched, and a hand traces what to do.</summary>
public sealed class HardLevelTutorialDialogController : BaseLevelTutorialDialogController
{
    /// <summary>
    /// GoOn takes 0.3 + 0.6 + 0.6 s, and the message needs 0.5 s more to drop, so the hand returns
    /// after about 2 s.
    /// </summary>
    private const float FadeTime = 0.3f, PauseTime = 0.6f, ReturnTime = 0.6f;

    private readonly Node _alphabetTutorialContainer = new() { Anchor = Anchor.Fill };
    private readonly Node _tutorialCanvasGroup;
    /// <summary>
    /// Filled by ShowDialog. That it is not empty also tells ReleasePoolItem that the event
    /// handlers are attached.
    /// </summary>
    private readonly List<Loan> _borrowed = [];
    private Sequence? _onCorrectWordFoundAnimation;
    /// <summary>
    /// Set by Leave and cleared by Initialize, so that GiveWheelBack does not start a second
    /// departure.
    /// </summary>
    private bool _isLeaving;

    public HardLevelTutorialDialogController()
    {
        Scrim scrim = new Scrim().FadingIn();
        _tutorialCanvasGroup = new Node { Anchor = Anchor.Fill, Children = { scrim, MessageTutorialContainer } };
        // The borrowed wheel gets a container outside the fading group, so it stays visible while
        // the scrim and the message fade.
        Add(_tutorialCanvasGroup, _alphabetTutorialContainer);
    }

    private CrosswordController Crossword => GameScreenController.CrosswordController;

    private int FoundedWordsCount => Crossword.GetGuessedWordsCount();

    public override object GetKey() => DialogType.TutorialSystemHardLevelTutorial;

    public override bool IsCancelable() => false;

    /// <summary>
    /// Leave fades the group to 0, so a reused dialog has to be made visible again here.
    /// </summary>
    public override void Initialize(GameScreenController gameScreenController)
    {
        base.Initialize(gameScreenController);
        (_tutorialCanvasGroup.Alpha, _isLeaving) = (1, false);
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        _borrowed.Add(new Loan(Wheel, _alphabetTutorialContainer));
        _borrowed.Add(new Loan(GameScreenController.CurrentWordController, _alphabetTutorialContainer));
        GameScreenController.OnWordSelectedCallback += OnWordSelected;
        Wheel.OnShuffleAnimationEnd += UpdateTutorial;
    }

    public override void OnDialogOpened()
    {
        UpdateTutorial();
        TrackShow(1);
    }

    public override void ReleasePoolItem()
    {
        // Killed, not completed, so that none of its later steps touches a dialog already given
        // back.
        _onCorrectWordFoundAnimation?.Kill();
        if (_borrowed.Count > 0)
        {
            GameScreenController.OnWordSelectedCallback -= OnWordSelected;
            Wheel.OnShuffleAnimationEnd -= UpdateTutorial;
        }
        // Given back in reverse, so that each node returns to a tree that looks as it did when the
        // node was taken.
        for (int i = _borrowed.Count - 1; i >= 0; i--)
        {
            _borrowed[i].GiveBack();
        }
        _borrowed.Clear();
        base.ReleasePoolItem();
    }

    /// <summary>The level is over, whoever found its last word.</summary>
    public void GiveWheelBack()
    {
        if (IsDialogOpen && !_isLeaving)
        {
            Leave();
        }
    }

    private void UpdateTutorial()
    {
        EnableHand();
        UpdateMessage();
    }

    /// <summary>Every other word is refused until this one is found.</summary>
    private void EnableHand()
    {
        string word = Crossword.GetFirstUnguessedWord() ?? "";
        // The hand appears only while the dialog takes input; a null TakesInput counts as no. The
        // wheel is bound to the word in either case.
        if (TakesInput == true)
        {
            Wheel.ShowTutorial(word, withTrail: true, darkTrail: true);
        }
        Wheel.ForceToOpenWord(word);
    }

    private void UpdateMessage()
    {
        // With no word left to find, the last message simply stays.
        if (Crossword.GetFirstUnguessedWord() is not { } word)
        {
            return;
        }
        int count = Crossword.LevelInfo.Words.Count, found = FoundedWordsCount;
        // With 5 words, 0 to 2 found give the first message, 3 the penultimate and 4 the last.
        // Testing for 0 first lets a level of one or two words begin with the first message too.
        string key = found == 0 || found < count - 2 ? LocalizationKeys.TutorialSystemLevelHardTutorialMessageFirstKey
            : found == count - 1 ? LocalizationKeys.TutorialSystemLevelHardTutorialMessageLastKey
            : LocalizationKeys.TutorialSystemLevelHardTutorialMessagePenultimateKey;
        CharacterMessageView.SetMessage(Localization.Instance.Controller.GetFormatted(key, word.ToUpperInvariant()));
    }

    private void OnWordSelected(string word, SelectWordResult result)
    {
        // Tested before the result, because after the last word there is no next one for GoOn to
        // show.
        if (Crossword.IsAllWordsGuessed())
        {
            Leave();
            TrackComplete();
        }
        else if (result != SelectWordResult.Correct)
        {
            EnableHand();
        }
        else
        {
            // Another word can be found while the previous sequence is still running. That one is
            // finished first, so that two sequences never fade the same group against each other.
            _onCorrectWordFoundAnimation?.Complete();
            TrackComplete();
            GoOn(FoundedWordsCount + 1);
        }
    }

    /// <summary>Steps aside, so that the player sees the letters land; then comes back with the next word.</summary>
    /// <param name="nextWord">Its number. Landing letters may complete others meanwhile.</param>
    private void GoOn(int nextWord) => _onCorrectWordFoundAnimation = new Sequence()
        .Then(_tutorialCanvasGroup.FadeTo(0, FadeTime))
        .With(() => Blur(0, FadeTime))
        .Then(() =>
        {
            // The text changes while the group is invisible. The bubble is then hidden, so that it
            // does not show before its drop.
            UpdateMessage();
            CharacterMessageView.HideMessage();
        })
        .Interval(PauseTime)
        .Then(_tutorialCanvasGroup.FadeTo(1, ReturnTime))
        .With(() => Blur(1, ReturnTime))
        .Then(CharacterMessageView.PlayMessageAnimation())
        .Then(() =>
        {
            // Has to precede EnableHand, which shows the hand only while the dialog takes input.
            SetInteractable(true);
            EnableHand();
        })
        .WhenCompleted(() => TrackShow(nextWord));

    private void Leave()
    {
        _isLeaving = true;
        // Killed so that a pending GoOn cannot fade the group back in. The fade below replaces the
        // closing animation, which is why CloseDialog is called without one.
        _onCorrectWordFoundAnimation?.Kill();
        _tutorialCanvasGroup.FadeTo(0, FadeTime).Completed = () => CloseDialog(withAnimation: false);
        Blur(0, FadeTime);
    }

    private void TrackComplete()
    {
        // The count already includes the word just found, so the first one reports 1 and matches
        // TrackShow(1).
        AnalyticsController.Instance.TrackGlobalTutorialStep($"hard_tutor_word_{FoundedWordsCount}_complete");
        AnalyticsController.Instance.TrackTutorialBi("close", $"hard_tutor_word_{FoundedWordsCount}");
    }

    private static void TrackShow(int word)
    {
        AnalyticsController.Instance.TrackGlobalTutorialStep($"hard_tutor_word_{word}_show");
        AnalyticsController.Instance.TrackTutorialBi("show", $"hard_tutor_word_{word}");
    }
}
