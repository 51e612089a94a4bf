/*
 * Keeps the counts of a level in local storage: time, coins, hints, shuffles and event steps.
 * ResetLevelParameters clears them, except the event steps, when a new level starts; play adds to
 * them, and the completion reports read them. Time also needs a part in memory, a repeating tween
 * for each level type that adds a second at a time. Time, coins and event steps are stored by
 * level type, while hints and shuffles have one value for all types.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.Services.Analytics;

/// <summary>What is counted while a level is played. It is stored, so a level left half-way goes on with its counts.</summary>
public sealed partial class AnalyticsController
{
    /// <summary>
    /// Joins the mechanics names and splits the stored description words, so whatever writes those
    /// words must use the same sign.
    /// </summary>
    private const char Separator = ',';

    /// <summary>
    /// An entry means that a counter was made since the last reset, whether it is running or
    /// paused.
    /// </summary>
    private readonly Dictionary<LevelInfo.LevelType, Tween> _levelTimeCounters = [];

    public static Dictionary<PlayerItem, int> HintsUsedCountAtLevel
    {
        get => DataServices.Local.GetObject<Dictionary<PlayerItem, int>>(LocalPrefsKeys.HintsUsedCountAtLevel) ?? [];
        set => DataServices.Local.SetObject(LocalPrefsKeys.HintsUsedCountAtLevel, value);
    }

    public static int ShuffleUsedCountAtLevel
    {
        get => DataServices.Local.GetInt(LocalPrefsKeys.ShuffleUsedCountAtLevel);
        set => DataServices.Local.SetInt(LocalPrefsKeys.ShuffleUsedCountAtLevel, value);
    }

    public int GetSimpleEventsCompletedProgressStepsOnLevel(LevelInfo.LevelType type) =>
        DataServices.Local.GetInt(LocalPrefsKeys.SimpleEventsCompletedProgressStepsOnLevel(type));

    public void SetSimpleEventsCompletedProgressStepsOnLevel(LevelInfo.LevelType type, int value) =>
        DataServices.Local.SetInt(LocalPrefsKeys.SimpleEventsCompletedProgressStepsOnLevel(type), value);

    public void TrackLevelSpendCoins(LevelInfo.LevelType levelType, int coinsAmount)
    {
        string key = LocalPrefsKeys.LevelInfoAnalyticSpendCoins(levelType);
        DataServices.Local.SetInt(key, DataServices.Local.GetInt(key) + coinsAmount);
    }

    /// <summary>Counts the seconds of a level, or pauses that.</summary>
    public void TryTrackLevelTime(LevelInfo.LevelType levelType, bool track)
    {
        // An existing counter is only paused or resumed, so asking twice to track does not count
        // double. With no counter, a request to pause does nothing.
        if (_levelTimeCounters.TryGetValue(levelType, out Tween? counter))
        {
            counter.IsPaused = !track;
        }
        else if (track)
        {
            // Fires by real seconds, even when game time is slowed or stopped, and moves the
            // stored time on by 1 each time: 41 becomes 42.
            counter = Tween.DelayedCall(1, () => SaveLevelTime(levelType, 1), ignoresTimeScale: true);
            counter.Loops = -1;
            _levelTimeCounters[levelType] = counter;
        }
    }

    public void SaveLevelTime(LevelInfo.LevelType levelType, int delay) =>
        DataServices.Local.SetInt(LocalPrefsKeys.LevelInfoAnalyticPlayTime(levelType), GetPlayTime(levelType) + delay);

    public void ResetLevelParameters(LevelInfo.LevelType levelType)
    {
        // The counter is killed here, so this must run before TryTrackLevelTime makes one for the
        // new level; the other way round the new level would go uncounted.
        ResetLevelTime(levelType);
        DataServices.Local.SetInt(LocalPrefsKeys.LevelInfoAnalyticSpendCoins(levelType), 0);
        DataServices.Local.SetString(LocalPrefsKeys.LevelInfoAnalyticOpenDescriptionWords(levelType), "");
        DataServices.Local.SetInt(LocalPrefsKeys.SelectWordInfoAnalyticSecondsAfterLastFinding(levelType), 0);
        DataServices.Local.SetBool(LocalPrefsKeys.SelectWordInfoAnalyticIsHintUsed(levelType), false);
        DataServices.Local.SetString(LocalPrefsKeys.TrackDeadlockHintAnalyticItem(levelType), DeadlockHintNotActivated);
        // Each hint type gets an entry of 0, so level_complete lists unused hints too. A type
        // listed twice would make ToDictionary throw.
        HintsUsedCountAtLevel = HintsSettings.HintTypes.Order().ToDictionary(static hint => hint, static _ => 0);
        ShuffleUsedCountAtLevel = 0;
        AnalyticsDataProvider.BiWrongWordsCount = 0;
        foreach (PlayerItem hint in HintsSettings.HintTypes)
        {
            DataServices.Local.SetBool(LocalPrefsKeys.AnalyticIsHintUsedAtLevel(hint), false);
        }
    }

    /// <summary>The first level after a start keeps the time of the one before it: no counter says that it is another.</summary>
    public void ResetLevelTime(LevelInfo.LevelType levelType)
    {
        // Taking the entry out matters as much as the kill: TryTrackLevelTime would otherwise find
        // the dead counter and only unpause it.
        if (_levelTimeCounters.Remove(levelType, out Tween? counter))
        {
            counter.Kill();
            DataServices.Local.SetInt(LocalPrefsKeys.LevelInfoAnalyticPlayTime(levelType), 0);
        }
    }

    private static int GetPlayTime(LevelInfo.LevelType levelType) =>
        DataServices.Local.GetInt(LocalPrefsKeys.LevelInfoAnalyticPlayTime(levelType));
}
