/*
 * Keeps the events of a level in the order they were added, until they are removed or cleared. A
 * cumulative event is merged into the first queued one of its type; any other is appended.
 * GameEvents is the live list, so adding or removing an entry while enumerating it makes the
 * enumeration throw.
 */
using Norvale.Screens.Final.GameEventsAnimations.Enums;
using QuenMark.Utils;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>Remembers what happened in a level until its end is celebrated.</summary>
public sealed class GameEventAnimationsManager : BaseSystem<GameEventAnimationsManager>
{
    private readonly List<GameEventAnimationInfoBase> _gameEventsAnimationData = [];

    public IReadOnlyList<GameEventAnimationInfoBase> GameEvents => _gameEventsAnimationData;

    public void AddGameEvent(GameEventAnimationInfoBase gameEventInfo)
    {
        if (gameEventInfo.Cumulative && Find(gameEventInfo.GameEventAnimationType) is { } queued)
        {
            // The queued object changes and the new one is dropped, so the place in the order
            // stays that of the first.
            queued.MergeEventData(gameEventInfo);
        }
        else
        {
            _gameEventsAnimationData.Add(gameEventInfo);
        }
    }

    public void RemoveGameEvent(GameEventAnimationType type)
    {
        // Takes away the first of its type; with none queued, nothing happens.
        if (Find(type) is { } queued)
        {
            _gameEventsAnimationData.Remove(queued);
        }
    }

    public bool HasEvent(GameEventAnimationType type) => Find(type) is not null;

    public void ClearGameEvents() => _gameEventsAnimationData.Clear();

    private GameEventAnimationInfoBase? Find(GameEventAnimationType type) =>
        _gameEventsAnimationData.Find(queued => queued.GameEventAnimationType == type);
}
