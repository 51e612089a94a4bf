/*
 * Measures opening a level: the first since the start, a first one after the cache call, and later
 * ones. SetUpSettings brings up the systems that a level needs and returns the settings for
 * English. Run first opens a packaged level, then writes a pack and a dictionary to the paths in
 * those settings and opens levels from there, with the pack once at its own size and once ten
 * times as large. ReadBare gives the lower limit by reading the same two files.
 */
using System.Text.Json;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using Norvale.Services.Segmentation;
using QuenMark.Utils;

namespace Norvale.Benchmarks;

/// <summary>How long the player waits for a level.</summary>
public sealed class LevelMeasurements : Measurement
{
    /// <summary>
    /// Stands as the wanted address and as the one loaded last, so that the written files pass for
    /// the current download.
    /// </summary>
    private const string Url = "https://levels.test/pack.zip";

    public override string Name => "levels";

    public override void Run()
    {
        using HeadlessHost host = new();
        LocaleLevelsSettings settings = SetUpSettings(host);
        // Has to be the first opening in this process, as later ones profit from what it loads.
        double first = Stopwatches.Milliseconds(() => Open(0));
        Console.WriteLine($"  first level since the start, with dictionary   {first:0.0} ms (aim: 150)");
        string pack = host.Packaged.ReadText("Levels/en/levels")!;
        WholeFile.Write(settings.DictionaryFilePath, host.Packaged.ReadText("Levels/en/words_list")!);
        (settings.Url, settings.LastLoadedLevelsUrl, settings.LastLoadedDictionaryUrl) = (Url, Url, Url);
        foreach (int copies in (ReadOnlySpan<int>)[1, 10])
        {
            // Cuts out what is between the outer brackets and repeats it: "a,b" twice becomes
            // "a,b,a,b". The printed count assumes a pack of 1000 levels.
            string levels = string.Join(",", Enumerable.Repeat(pack[(pack.IndexOf('[') + 1)..pack.LastIndexOf(']')], copies));
            WholeFile.Write(settings.LevelsFilePath, $"{{\"levels\":[{levels}]}}");
            // Shared by both timings below, so the later levels go on where the first ones
            // stopped. The remainder keeps the id from 0 to 999, which exists with either number
            // of copies.
            int id = 0;
            Stopwatches.Time($"{copies}000 levels, a first one", () =>
            {
                // The sole difference from the later levels timed below, so the gap between the
                // two figures is what this call causes. The larger pack gets 50 runs instead of
                // 500, as each takes longer.
                LevelInfo.CacheData();
                Open(id++ % 1000);
            }, times: 500 / copies);
            Stopwatches.Time("  bare reading and parsing of the same files", () => ReadBare(settings), times: 500 / copies);
            Stopwatches.Time($"{copies}000 levels, each later one (aim: 5000 us)", () => Open(id++ % 1000));
        }
    }

    private static LocaleLevelsSettings SetUpSettings(HeadlessHost host)
    {
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName("en");
        host.Scenes.Kept.Add(new Localization { Settings = GameLanguages.Settings, ActualLanguageProvider = new ActualLanguageProvider() });
        AnalyticsController analytics = new();
        host.Scenes.Kept.Add(analytics);
        // One system is set up completely before the next begins, in this order. The settings are
        // read from GameSettings.Instance, so its setup has to be over by then.
        foreach (ISystem system in (ReadOnlySpan<ISystem>)[analytics, new Segment(), new JobManager(), new RemoteConfigManager(), new GameSettings()])
        {
            host.StepUntil(system.Setup());
        }
        return GameSettings.Instance.LevelsSettings.Locales["en"];
    }

    /// <summary>As the game does it for the level that the player is at: it is remembered too.</summary>
    private static void Open(int id) => _ = new LevelInfo(id, LevelInfo.LevelType.Default).Words[0];

    /// <summary>
    /// Does what opening can't avoid: parsing the pack and putting the dictionary's lines into a
    /// set. KeepAlive stops the set from counting as unused.
    /// </summary>
    private static void ReadBare(LocaleLevelsSettings settings)
    {
        using JsonDocument pack = JsonDocument.Parse(File.ReadAllBytes(settings.LevelsFilePath));
        HashSet<string> words = [.. File.ReadAllLines(settings.DictionaryFilePath)];
        GC.KeepAlive(words);
    }
}
