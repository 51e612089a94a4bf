/*
 * Follows the run of correct words on a level and turns it into glow, sounds and praise through
 * the ComboController. Found words and hints go through CountCorrectWords, which may leave a
 * praise pending in _praise. A found word shows it at once; after a hint it waits for Update to
 * see the game's animation stream empty. A wrong word ends the run, but enough wrong words earn
 * praise for the next correct one.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Animation;
using Norvale.Services.Audio;

namespace Norvale.Screens;

/// <summary>Counts words found in a row, and praises the player: for a long run, or for not giving up.</summary>
public sealed class ComboGameProcessor : BaseGameProcessor
{
    /// <summary>Shorter tries break no run.</summary>
    private const int MinIncorrectWordLength = 3;

    private readonly ComboSettings _settings = GameSettings.Instance.ComboSettings;
    private ComboInfo _comboInfo;
    private int _comboCount;
    private int _incorrectComboCount;
    /// <summary>
    /// Seconds until praise may be earned again; Update counts it down and stops at 0.
    /// </summary>
    private float _currentShowInterval;

    /// <summary>Earned, but not shown yet; true for the last word of the level.</summary>
    private bool? _praise;

    public ComboGameProcessor(GameScreenController gameController) : base(gameController)
    {
        Combo.VisualComboCount = 0;
        // Only the best run of the level is taken over. The current run starts from 0 with each
        // new processor.
        if (GameLevelData.Current.ComboInfo is { } best && best.LevelId == GameLevelData.Current.ChaptersUnlockedLevelId)
        {
            _comboInfo = best;
        }
        else
        {
            GameLevelData.Current.ComboInfo = _comboInfo = new ComboInfo { LevelId = GameLevelData.Current.ChaptersUnlockedLevelId };
        }
    }

    private ComboController Combo => GameController.AlphabetController.ComboController;

    public override void Update(float seconds)
    {
        _currentShowInterval = MathF.Max(0, _currentShowInterval - seconds);
        if (!AnimationController.Instance.HaveAnimationsInStream(AnimationStreamType.Game))
        {
            ShowPraise(); // the letters that a hint has opened are there
        }
    }

    public override void OnWordSelected(string word, SelectWordResult result)
    {
        switch (result)
        {
            case SelectWordResult.Correct or SelectWordResult.BonusWord:
                CountCorrectWords(1);
                ShowPraise();
                break;
            // The length condition covers both results: a wrong try of two letters neither ends
            // the run nor counts as an error.
            case SelectWordResult.Wrong or SelectWordResult.AlreadyFound when word.Length >= MinIncorrectWordLength:
                CountWrongWord();
                break;
        }
    }

    public override void OnWordsAcceptedFromHint(int count) => CountCorrectWords(count);

    /// <summary>They make the run longer, without a sign.</summary>
    public override void OnDependentWordsAccepted(int count) => _comboCount += count;

    private void CountCorrectWords(int count)
    {
        _comboCount += count;
        if (_comboCount >= _settings.StartComboChain)
        {
            // One step for each call, however many words it brings. With a StartComboChain of 3, a
            // hint that completes two words after a run of 2 makes the run 4 but the glow 1.
            Combo.VisualComboCount++;
            Combo.ShowNextEffect();
        }
        if (_comboCount > _comboInfo.MaxComboCount)
        {
            _comboInfo.MaxComboCount = _comboCount;
            GameLevelData.Current.ComboInfo = _comboInfo;
        }
        // The errors are cleared only afterwards, because EarnPraise still reads them.
        EarnPraise();
        _incorrectComboCount = 0;
    }

    private void EarnPraise()
    {
        // Equality keeps the sound to the moment the run reaches the threshold; longer runs do not
        // repeat it.
        if (_comboCount == _settings.StartComboChain)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.EncouragingShineIn);
        }
        bool isLastWord = GameController.CrosswordController.IsAllWordsGuessed();
        bool isEarned = _comboCount >= _settings.StartComboChain || _incorrectComboCount >= _settings.AmountErrorsForEncouragingWords;
        // The last word of the level is praised even without a run and while the interval is still
        // running.
        if (isLastWord || (isEarned && _currentShowInterval <= 0))
        {
            _praise = isLastWord;
            _currentShowInterval = (float)_settings.AmountSecBetweenEncouragingWords.TotalSeconds;
        }
    }

    private void ShowPraise()
    {
        if (_praise is { } isLastWord)
        {
            // Emptied first, so that Update does not show the same praise again in the next frame.
            _praise = null;
            AudioController.Instance.PlayAudioAction(AudioActionType.EncouragingWordShow);
            Combo.ShowEncouragingWord(isLastWord);
        }
    }

    private void CountWrongWord()
    {
        // Tested before the count is reset, so the sound is heard only when a run long enough to
        // glow breaks.
        if (_comboCount >= _settings.StartComboChain)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.EncouragingShineOut);
        }
        _comboCount = Combo.VisualComboCount = 0;
        _incorrectComboCount++;
        Combo.ResetEffects(withAnimation: true);
    }
}
