using Extensions.Localization;
using Kiln;
using Norvale.Data;
using QuenMark.Firebase.Firestore;

namespace Norvale.Services.Firestore;

/// <summary>How many players have come as far as this one.</summary>
public sealed class FirestoreStatistic(IFirestoreController controller)
{
    private readonly FirestoreCounter _counter = new(controller);
    private bool _isInitialize;

    private static LocalPlayerData Player => PlayerInventory.Instance.LocalPlayerData;

    private static Language Language => LanguageHelper.GetLanguage(Player.Settings.OriginalLocaleName);

    public void Initialize() => _isInitialize = true;

    /// <summary>For the level that comes next; -1 when it is not known.</summary>
    public Task<int> GetLevelStat() =>
        _isInitialize ? GetLevelStat(Language, GameLevelData.Current.ChaptersUnlockedLevelId) : Task.FromResult(-1);

    public Task<int> GetLevelStat(Language locale, int level) => _counter.GetValue(locale, level);

    public Task<CounterDocument> GetDocument(Language locale, int level, int counter) => _counter.GetDocument(locale, level, counter);

    /// <summary>The player has just completed a level.</summary>
    public void IncrementLevel()
    {
        if (_isInitialize)
        {
            _counter.Increment(Language, GameLevelData.Current.TotalUnlockedLevelId - 1).Forget();
        }
    }
}
