/*
 * Builds the list that BIAnalyticsProvider gives to the client in Init. Each entry pairs a key
 * with a function instead of a value, so a balance is read when the function is called and not
 * when the list is made.
 */
using Norvale.Data;
using Quenmark.BiAnalytics.Records;

namespace Norvale.Services.Analytics;

/// <summary>The properties of the game that every event carries to the collector.</summary>
public static class BIPropertyProvider
{
    /// <summary>
    /// Looked up at each read, so a replaced CloudPlayerData is followed.
    /// </summary>
    private static CloudPlayerData Player => PlayerInventory.Instance.CloudPlayerData;

    public static IProperty[] GetAllGameProperties() =>
    [
        new ReadProperty<int>("coins_balance", static () => Player.Coins.CoinsCount),
        Hint("hint_open_any_letter_balance", PlayerItem.Finger),
        Hint("hint_open_first_letter_balance", PlayerItem.Lamp),
        Hint("auto_openers_balance", PlayerItem.Parachute),
        Hint("hint_open_several_letters_balance", PlayerItem.Plane),
        new ReadProperty<string>("language", static () => AnalyticsDataProvider.language),
        new ReadProperty<int>("level_number", static () => AnalyticsDataProvider.user_chapter_level),
    ];

    private static ReadProperty<int> Hint(string key, PlayerItem hint) => new(key, () => Player.Hints.HintCountForBiAnalytics(hint));
}
