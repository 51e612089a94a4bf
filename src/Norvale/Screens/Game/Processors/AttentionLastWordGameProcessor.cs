/*
 * Counts down idle time in each frame and, when it runs out, has the crossword point to the one
 * word still unguessed. Selected letters hold the countdown at its full length. A correct word or
 * words completed by a hint call Rearm, which restarts the countdown and allows another try.
 */
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>Points once to the last word when the player has been idle for a while.</summary>
public sealed class AttentionLastWordGameProcessor(GameScreenController gameController) : BaseGameProcessor(gameController)
{
    private readonly float _checkDelayInit = (float)GameSettings.Instance.AttentionLastWordSettings.TimeToHighlighting.TotalSeconds;
    private float _currentCheckDelay = (float)GameSettings.Instance.AttentionLastWordSettings.TimeToHighlighting.TotalSeconds;
    private bool _used;

    public override void Update(float seconds)
    {
        if (GameController.CurrentWordController.Characters.Count > 0)
        {
            _currentCheckDelay = _checkDelayInit;
            return;
        }
        _currentCheckDelay -= seconds;
        if (_currentCheckDelay < 0 && !_used)
        {
            // The try is spent before the search, so it counts even if nothing is pointed out, and
            // the words are not searched again in every frame.
            _used = true;
            TryDrawAttention();
        }
    }

    public override void OnWordSelected(string word, SelectWordResult result)
    {
        if (result == SelectWordResult.Correct)
        {
            Rearm();
        }
    }

    public override void OnWordsAcceptedFromHint(int count) => Rearm();

    private void TryDrawAttention()
    {
        WordInfo? last = null;
        foreach (WordInfo word in GameController.LevelInfo.Words)
        {
            if (word.IsGuessed)
            {
                continue;
            }
            // A second unguessed word ends the search without a sign: two open words give nothing,
            // exactly one is pointed out.
            if (last is not null)
            {
                return;
            }
            last = word;
        }
        if (last is not null)
        {
            GameController.CrosswordController.AttentionToWord(last);
        }
    }

    private void Rearm() => (_used, _currentCheckDelay) = (false, _checkDelayInit);
}
