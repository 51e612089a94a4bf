using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Screens;

/// <summary>Shows what each found word brings for an event that collects them. The event itself does the counting.</summary>
public sealed class SimpleEventsCollectWordsCrosswordsMechanics(
    CrosswordController crosswordController, BonusWordsView bonusWordsView, SimpleEventsLogicModule logicModule)
    : BaseCrosswordMechanics(crosswordController)
{
    private readonly ActivatedSimpleEventData? _cachedActivatedEventData = logicModule.Info.ActivatedEvenData;
    private readonly SimpleEventsCollectWordsEventTaskComponent? _eventTaskComponent =
        logicModule.Info.ActivatedEvenData?.EventInfo.EventTaskComponents.GetComponent<SimpleEventsCollectWordsEventTaskComponent>();

    /// <summary>A hint is on its way to a cell.</summary>
    private Tween? _awaitedHint;

    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.SimpleEventCollectWords;

    public override bool IsAvailable =>
        logicModule.Info.IsEventActive && CrosswordController.LevelInfo.Type == LevelInfo.LevelType.Default && _eventTaskComponent is not null;

    public override bool ExistsAtLevel => true;

    public override void OnCharacterHinted(CrosswordCharacterController cell, Tween hintAnimation)
    {
        _awaitedHint = hintAnimation;
        hintAnimation.Started += () => _awaitedHint = _awaitedHint == hintAnimation ? null : _awaitedHint;
    }

    /// <summary>A word counts as found when the plane with its last letter takes off; it shows when that has landed.</summary>
    public override void OnWordFound(WordInfo word, bool fromHint)
    {
        if (fromHint && _awaitedHint is { IsOver: false } hint)
        {
            hint.Started += () => ShowOn(word);
        }
        else
        {
            ShowOn(word);
        }
    }

    public override void OnBonusWordFound(string word) => Show(bonusWordsView, bonusWordsView.CollectBonusWordsTargetRect.WorldCenter, Vector2.UnitY, 1);

    private void ShowOn(WordInfo word)
    {
        List<CrosswordCharacterController> cells = CrosswordController.GetWordCharacterControllers(word);
        WordInfo.GetPointInfoForWord(cells, out Vector2 point, out Direction direction, out _, 0.5f, Direction.Up);
        Show(CrosswordController.GameScreenController, point, direction.GetVector2(), SimpleEventsCounterLabel.ScaleFor(cells[0]));
    }

    private void Show(Node parent, Vector2 point, Vector2 direction, float scale)
    {
        // The event may have ended since the level began.
        if (logicModule.Info.ActivatedEvenData == _cachedActivatedEventData)
        {
            SimpleEventsCounterLabel.Show(
                _cachedActivatedEventData!.EventInfo.ProgressElementIcon.Value, parent, point, direction, _eventTaskComponent!.AmountOfPointsPerWord, scale);
        }
    }
}
