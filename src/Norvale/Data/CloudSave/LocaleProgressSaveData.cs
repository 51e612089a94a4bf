/*
 * Pairs a locale with its unlocked level for the save.
 */
namespace Norvale.Data;

public sealed record LocaleProgressSaveData(string Locale, int UnlockedLevelId);
