/*
 * Converts between the game's save data and the player's cloud document. The constructor turns a
 * save into serializable fields, with the time as text and the hints and locales as maps;
 * GetSaveData turns them back and refuses content it cannot map. OnDataLoad copies a loaded
 * document into this object and then tells the listeners.
 */
using System.Globalization;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.Services.Localization;
using QuenMark.Firebase.Firestore;

namespace Norvale.Services.Firestore;

/// <summary>The document of one player.</summary>
public sealed class FirestoreSave : FirestoreDocument<FirestoreSave>
{
    /// <summary>
    /// Used for both writing and reading, so a change here makes times that are already stored
    /// unreadable. The text carries no time zone and stops at milliseconds.
    /// </summary>
    private const string TimeFormat = "dd-MM-yyyy HH:mm:ss:fff";

    public FirestoreSave()
    {
    }

    public FirestoreSave(GameSaveData data)
    {
        SaveTime = data.SaveTime.ToString(TimeFormat, CultureInfo.InvariantCulture);
        (Miles, Coins, BonusWords) = (data.MilesCount, data.CoinsCount, data.BonusWordsCount);
        IsAccountLinkGiftReceived = data.IsAccountLinkGiftReceived;
        Transactions = data.CompletedNonConsumableTransactionsId;
        // ToDictionary throws on a repeated key, so a save must hold each item once, and below
        // each language code once.
        Hints = data.Hints.ToDictionary(static hint => hint.PlayerItemType, static hint => hint.HintCount);
        Progress.Locales = data.LocaleProgresses.ToDictionary(
            static progress => GLM.ToOriginalCode(progress.Locale), static progress => new FirestoreLocale { Level = progress.UnlockedLevelId });
    }

    /// <summary>The record holds other data now.</summary>
    public event Action? OnSaveUpdate;

    [JsonProperty] public string? SaveTime { get; private set; }

    [JsonProperty] public int Miles { get; private set; }

    [JsonProperty] public int Coins { get; private set; }

    [JsonProperty] public int BonusWords { get; private set; }

    [JsonProperty] public bool IsAccountLinkGiftReceived { get; private set; }

    /// <summary>By the name of the item.</summary>
    [JsonProperty] public Dictionary<string, int>? Hints { get; private set; } = [];

    /// <summary>What was bought for good.</summary>
    [JsonProperty] public List<string>? Transactions { get; private set; } = [];

    [JsonProperty] public FirestoreProgress? Progress { get; private set; } = new();

    /// <summary>Empty when the document holds what this game does not know.</summary>
    public GameSaveData GetSaveData()
    {
        // Refuses a missing progress, a null locale entry, and a hint whose name is not exactly a
        // PlayerItem name, case included. Missing Locales or Hints pass, since null equals neither
        // true nor false, and become empty lists below.
        if (Progress is null || Progress.Locales?.ContainsValue(null!) == true || Hints?.Keys.All(Enum.GetNames<PlayerItem>().Contains) == false)
        {
            return GameSaveData.Empty;
        }
        // A missing or unreadable text leaves the time at its default, DateTime.MinValue, and the
        // rest of the save is still returned.
        DateTime.TryParseExact(SaveTime, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out DateTime time);
        return new GameSaveData
        {
            SaveTime = time,
            MilesCount = Miles,
            CoinsCount = Coins,
            BonusWordsCount = BonusWords,
            IsAccountLinkGiftReceived = IsAccountLinkGiftReceived,
            CompletedNonConsumableTransactionsId = Transactions ?? [],
            Hints = [.. (Hints ?? []).Select(static hint => new HintSaveData(hint.Key, hint.Value))],
            LocaleProgresses = [.. (Progress.Locales ?? []).Select(static locale => new LocaleProgressSaveData(GLM.ToGameCode(locale.Key), locale.Value.Level))],
        };
    }

    /// <summary>
    /// Hints, Transactions and Progress are taken over by reference, so this object shares them
    /// with the source afterwards.
    /// </summary>
    public override void OnDataLoad(FirestoreSave source)
    {
        (SaveTime, Miles, Coins, BonusWords) = (source.SaveTime, source.Miles, source.Coins, source.BonusWords);
        (Hints, Transactions, Progress) = (source.Hints, source.Transactions, source.Progress);
        IsAccountLinkGiftReceived = source.IsAccountLinkGiftReceived;
        // Raised last, so that listeners read the complete new state.
        OnSaveUpdate?.Invoke();
    }
}
