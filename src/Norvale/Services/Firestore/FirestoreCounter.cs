using Extensions.Localization;
using Kiln;
using QuenMark.Firebase.Firestore;

namespace Norvale.Services.Firestore;

/// <summary>
/// How many players have passed a level. A document takes few writes a second, so each level has several, and each
/// player uses one of them.
/// </summary>
public sealed class FirestoreCounter(IFirestoreController controller)
{
    public const int MaxShardsCount = 3;

    private readonly Dictionary<(Language Locale, int Level), CounterDocument> _documentCache = [];

    /// <summary>An estimate; -1 when the cloud does not answer.</summary>
    public async Task<int> GetValue(Language locale, int level) =>
        await LoadDocument(locale, level) is { } document ? document.Value * MaxShardsCount : -1;

    public async Task Increment(Language locale, int level)
    {
        if (await LoadDocument(locale, level) is not { } document)
        {
            return;
        }
        try
        {
            if (document.Value > 0)
            {
                await document.Increment();
            }
            else
            {
                document.Value = 1;
                await document.Save();
            }
        }
        catch (Exception failure)
        {
            Report("increment", locale, level, failure, LogKind.Error);
        }
    }

    /// <summary>Corrects the first shard. Fails when there is none.</summary>
    public Task Set(Language locale, int level, int value) => controller.Bind<CounterDocument>(GetPath(locale, level, 0)).SetField(value);

    /// <summary>One shard as it is in the cloud now.</summary>
    public Task<CounterDocument> GetDocument(Language locale, int level, int counter) =>
        controller.Bind<CounterDocument>(GetPath(locale, level, counter)).Read();

    private static void Report(string what, Language locale, int level, Exception failure, LogKind kind) => Host.Current.Log.Write(
        $"[Statistic] Error while {what} document\nlocale = {locale}\nlevel = {level}\nerror = {failure.Message}\n{failure}", kind);

    private static string GetPath(Language locale, int level, int counter) =>
        $"passed_levels/{LanguageHelper.GetLanguageCode(locale)}/levels/level_{level}/counters/counter_{counter}";

    private async Task<CounterDocument?> LoadDocument(Language locale, int level)
    {
        if (_documentCache.TryGetValue((locale, level), out CounterDocument? cached))
        {
            return cached;
        }
        try
        {
            int shard = Host.Current.Random.Next(MaxShardsCount);
            return _documentCache[(locale, level)] = await GetDocument(locale, level, shard);
        }
        catch (Exception failure)
        {
            Report("loading", locale, level, failure, LogKind.Warning);
            return null;
        }
    }
}
