/*
 * Turns each guessed word, from either event of the game screen's crossword, into one step while
 * collecting is on.
 */
using Norvale.Screens;

namespace Norvale.GameLogicModules;

/// <summary>Every new word is a step, whether it is in the crossword or not.</summary>
public sealed class SimpleEventsCollectWordsProgressMediator : SimpleEventsProgressMediatorBase
{
    /// <summary>
    /// Found at construction, so the game screen must exist before the mediator is made.
    /// </summary>
    private readonly CrosswordController _crossword = ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.CrosswordController;

    protected override void StartCollectingProgressInternal()
    {
        _crossword.OnCrosswordWordGuessed += OnWordGuessed;
        _crossword.OnBonusWordGuessed += OnWordGuessed;
    }

    protected override void StopCollectingProgressInternal()
    {
        // Mirrors the start; a handler left here would count words twice after a restart.
        _crossword.OnCrosswordWordGuessed -= OnWordGuessed;
        _crossword.OnBonusWordGuessed -= OnWordGuessed;
    }

    private void OnWordGuessed() => CallEventOnProgressStepsMade(_crossword.LevelInfo.Type, 1);
}
