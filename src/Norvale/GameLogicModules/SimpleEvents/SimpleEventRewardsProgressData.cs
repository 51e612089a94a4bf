using Norvale.Data;

namespace Norvale.GameLogicModules;

/// <summary>How far the player has come in an event, in points.</summary>
public sealed class SimpleEventRewardsProgressData
{
    /// <summary>Earned in the levels that are being played. They count when the level is completed in the same language.</summary>
    public Dictionary<LevelInfo.LevelType, Dictionary<string, int>> AccumulatedProgressOnLevelsMap { get; init; } = [];

    public int AccumulatedProgress { get; set; }

    /// <summary>As the button last showed it.</summary>
    public int AccumulatedPreviousVisualUiButtonProgress { get; set; }

    /// <summary>As the dialog last showed it.</summary>
    public int AccumulatedPreviousVisualUiDialogProgress { get; set; }

    /// <summary>Up to here, the rewards are paid.</summary>
    public int RewardedProgress { get; set; }

    private static string Locale => PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName;

    public void IncreaseLevelProgress(LevelInfo.LevelType levelType, int points)
    {
        if (!AccumulatedProgressOnLevelsMap.TryGetValue(levelType, out Dictionary<string, int>? languages))
        {
            AccumulatedProgressOnLevelsMap[levelType] = languages = [];
        }
        languages[Locale] = languages.GetValueOrDefault(Locale) + points;
    }

    public void TryTransferLevelProgressPointsToMainProgress(LevelInfo.LevelType levelType)
    {
        if (AccumulatedProgressOnLevelsMap.TryGetValue(levelType, out Dictionary<string, int>? languages)
            && languages.TryGetValue(Locale, out int points)
            && points > 0)
        {
            AccumulatedProgress += points;
            languages[Locale] = 0;
        }
    }
}
