/*
 * Ties events of collecting words to their task component, report names, tutorial dialog and
 * mediator. Once started, the mediator listens to the crossword of the game screen and passes each
 * guessed word on as one step.
 */
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.GameLogicModules;

public sealed class SimpleEventCollectWordsImplementationInfo : SimpleEventImplementationInfoBase<SimpleEventsCollectWordsEventTaskComponent>
{
    public override ISimpleEventBiInfo GetBiInfo() => new SimpleEventCollectWordsBiInfo();

    public override ISimpleEventsProgressMediator GetProgressMediator() => new SimpleEventsCollectWordsProgressMediator();

    public override Func<ActivatedSimpleEventData, BaseDialogController?> GetTutorialDialogShowFunc() =>
        static data => DialogsManager.Instance.ShowSimpleEventCollectWordsTutorialDialog(data);
}

public sealed class SimpleEventCollectWordsBiInfo : ISimpleEventBiInfo
{
    public string GetEventTaskSourceName() => "event_collection_words";

    public string GetEventTaskName() => "collect_words";

    public int GetEventObjectsCount(IPlayedCrossword crossword) => crossword.LevelInfo.Words.Count;
}

/// <summary>Every new word is a step, whether it is in the crossword or not.</summary>
public sealed class SimpleEventsCollectWordsProgressMediator : SimpleEventsProgressMediatorBase
{
    /// <summary>
    /// Looked up when the mediator is made, so the game screen must exist by then; without it this
    /// line throws.
    /// </summary>
    private readonly CrosswordController _crossword = ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.CrosswordController;

    protected override void StartCollectingProgressInternal()
    {
        _crossword.OnCrosswordWordGuessed += OnWordGuessed;
        _crossword.OnBonusWordGuessed += OnWordGuessed;
    }

    protected override void StopCollectingProgressInternal()
    {
        // Both handlers must go: one left behind would report a word twice after the next start.
        _crossword.OnCrosswordWordGuessed -= OnWordGuessed;
        _crossword.OnBonusWordGuessed -= OnWordGuessed;
    }

    /// <summary>
    /// The level type is read as the word is guessed, so it follows the crossword from level to
    /// level.
    /// </summary>
    private void OnWordGuessed() => CallEventOnProgressStepsMade(_crossword.LevelInfo.Type, 1);
}
