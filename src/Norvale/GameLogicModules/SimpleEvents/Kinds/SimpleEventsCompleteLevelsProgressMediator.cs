using Norvale.Data;

namespace Norvale.GameLogicModules;

/// <summary>Every completed level is a step, reported early enough to count with its level.</summary>
public sealed class SimpleEventsCompleteLevelsProgressMediator : SimpleEventsProgressMediatorBase
{
    private readonly GameLevelData _levels = PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel;

    protected override void StartCollectingProgressInternal() => _levels.OnLevelCompletedEarlyCall += OnLevelCompleted;

    protected override void StopCollectingProgressInternal() => _levels.OnLevelCompletedEarlyCall -= OnLevelCompleted;

    private void OnLevelCompleted(LevelInfo.LevelType levelType) => CallEventOnProgressStepsMade(levelType, 1);
}
