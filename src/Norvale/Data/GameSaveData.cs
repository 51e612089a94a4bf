namespace Norvale.Data;

/// <summary>The player's progress as it is kept in the cloud.</summary>
public sealed class GameSaveData
{
    public int CoinsCount { get; set; }

    public List<HintSaveData> Hints { get; set; } = [];

    public List<LocaleProgressSaveData> LocaleProgresses { get; set; } = [];
}

/// <param name="PlayerItemType">The name of a <see cref="PlayerItem"/>.</param>
public sealed record HintSaveData(string PlayerItemType, int HintCount);

public sealed record LocaleProgressSaveData(string Locale, int UnlockedLevelId);
