/*
 * Holds a plain copy of the player's holdings and progress, and moves it both ways.
 * TakeGameDataSnapshot reads the live data from PlayerInventory, GameLevelData and the purchases
 * into a new object; ApplyGameDataSnapshot writes such an object back. The small records at the
 * end carry hints and locale progress by name.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>The player's progress as it is kept in the cloud.</summary>
public sealed class GameSaveData
{
    /// <summary>Stands for no save at all. Compare it by reference.</summary>
    public static readonly GameSaveData Empty = new();

    /// <summary>
    /// UTC from the host's clock when taken as a snapshot; applying a save does not read it.
    /// </summary>
    public DateTime SaveTime { get; set; }

    public List<string> CompletedNonConsumableTransactionsId { get; set; } = [];

    public int MilesCount { get; set; }

    public int CoinsCount { get; set; }

    public List<HintSaveData> Hints { get; set; } = [];

    /// <summary>Kept for older games.</summary>
    public int BonusWordsCount { get; set; }

    public bool IsAccountLinkGiftReceived { get; set; }

    public List<LocaleProgressSaveData> LocaleProgresses { get; set; } = [];

    private static LocalPlayerData Local => PlayerInventory.Instance.LocalPlayerData;

    private static CloudPlayerData Cloud => PlayerInventory.Instance.CloudPlayerData;

    /// <summary>
    /// Writes one hint entry per type in HintsSettings and one progress entry per game locale.
    /// Coins are never negative here, because the getter of CoinsData stops at 0. Without a
    /// purchases controller the transaction list is empty.
    /// </summary>
    public static GameSaveData TakeGameDataSnapshot() => new()
    {
        SaveTime = Host.Current.Clock.UtcNow,
        MilesCount = Cloud.Miles.MilesCount,
        CoinsCount = Cloud.Coins.CoinsCount,
        Hints = [.. HintsSettings.HintTypes.Select(static type => new HintSaveData(type.ToString(), Cloud.Hints.HintCount(type)))],
        IsAccountLinkGiftReceived = Cloud.Flags.IsAccountLinkGiftReceived,
        CompletedNonConsumableTransactionsId = PurchasesController.IsNull ? [] : PurchasesController.Instance.GetCompletedNonConsumableTransactionsId(),
        LocaleProgresses = Local.Settings.AllGameLocales.ConvertAll(
            static locale => new LocaleProgressSaveData(locale, GameLevelData.Current.UnlockedLevelIdWithLocale(locale))),
    };

    /// <summary>What the player holds is replaced; progress only grows.</summary>
    public static void ApplyGameDataSnapshot(GameSaveData data)
    {
        // Drops hints whose type this game does not list. Types absent from the save are not
        // touched and keep their present count.
        foreach (HintSaveData hint in data.Hints.Where(static hint => HintsSettings.HintTypes.Contains(hint.PlayItem)))
        {
            Cloud.Hints.SetHintCount(hint.PlayItem, hint.HintCount);
        }
        data.LocaleProgresses.ForEach(static progress => GameLevelData.Current.SetUnlockedLevelId(progress.Locale, progress.UnlockedLevelId));
        Cloud.Miles.SetMilesCountFromCloud(data.MilesCount);
        // Replaces the count instead of adding: 50 coins held and 30 saved leave 30. The setter
        // also refreshes the coin counters.
        Cloud.Coins.CoinsCount = data.CoinsCount;
        PurchasesController.Instance.SetCompletedNonConsumableTransactionsId(data.CompletedNonConsumableTransactionsId);
        Cloud.Flags.IsAccountLinkGiftReceived = data.IsAccountLinkGiftReceived;
    }
}

/// <summary>
/// Both views read and write through the same data service.
/// </summary>
public sealed class GameProgressData(IDataService dataService) : BaseDataStorage(dataService)
{
    public GameLevelData GameLevel { get; } = new(dataService);

    public WordDictionaryData WordDictionary { get; } = new(dataService);
}

/// <summary>
/// The highest level opened in one language, as a pair that can be stored.
/// </summary>
public sealed record LocaleProgressSaveData(string Locale, int UnlockedLevelId);

/// <param name="PlayerItemType">The name of a <see cref="PlayerItem"/>.</param>
/// <param name="HintCount">How many the player holds.</param>
public sealed record HintSaveData(string PlayerItemType, int HintCount)
{
    /// <summary>
    /// Compares whole names with regard to case. An unknown name gives the enum's zero value
    /// instead of an exception, and the filter in ApplyGameDataSnapshot then decides.
    /// </summary>
    internal PlayerItem PlayItem => Array.Find(Enum.GetValues<PlayerItem>(), item => item.ToString() == PlayerItemType);
}
