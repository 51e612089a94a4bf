/*
 * Compares a configured level id with the current one in the local player's progress; an equal id
 * already completes the condition.
 */
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>The player has reached a level.</summary>
[SettingsComponentSerializing("CompleteLevelCondition")]
public sealed class CompleteLevelCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    public int LevelId;

    public bool IsConditionCompleted() => LevelId <= PlayerInventory.Instance.LocalPlayerData.GameProgress.GameLevel.GetCurrentGameLevelId();
}
