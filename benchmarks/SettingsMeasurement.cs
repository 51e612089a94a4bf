/*
 * Compares filling GameSettings with parsing the packaged JSON texts alone. For the cold case, Run
 * starts this program again with an environment variable that names a task; the child takes the
 * RunOnce branch and prints its time, which InNewProcess reads. MeasureUpdate then stays in this
 * process, saves the packaged texts as remote configs and times repeated updates. Both paths need
 * SetUpServices before any settings are made.
 */
using System.Diagnostics;
using Extensions.Localization;
using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using Norvale.Services.Segmentation;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Benchmarks;

/// <summary>Filling all settings, beside merely parsing the same JSON.</summary>
public sealed class SettingsMeasurement : Measurement
{
    private const string Task = "NORVALE_SETTINGS_TASK", Load = "load", Parse = "parse";

    public override string Name => "settings";

    public override void Run()
    {
        // Only a child has the variable. Without this branch, each child would start children of
        // its own.
        if (Environment.GetEnvironmentVariable(Task) is { } task)
        {
            RunOnce(task);
            return;
        }
        Print("all settings from packaged files, cold process", InNewProcesses(Parse), InNewProcesses(Load));
        MeasureUpdate();
    }

    private static void RunOnce(string task)
    {
        using HeadlessHost host = new();
        SetUpServices(host);
        // Read before the clock starts, so that the parsing side is charged for no file access.
        string[] texts = task == Parse ? PackagedTexts() : [];
        // Has to be the last line printed, as the parent takes its figure from there.
        Console.WriteLine(Stopwatches.Milliseconds(() =>
        {
            if (task == Parse)
            {
                ParseAll(texts);
            }
            else
            {
                host.StepUntil(new GameSettings().Setup());
            }
        }));
    }

    private static void MeasureUpdate()
    {
        using HeadlessHost host = new();
        SetUpServices(host);
        GameSettings settings = new();
        host.StepUntil(settings.Setup());
        foreach (BaseRemoteConfigSettings each in settings.FirebaseConfigsMap.Values)
        {
            each.GetRemoteConfigSetting(out RemoteConfigSetting? setting);
            // Puts the packaged text under the setting's remote key, so the updates below have a
            // saved file for every setting.
            RemoteConfigUtils.SaveFile(setting!.KeyRemoteConfig, host.Packaged.ReadText(setting.PathLocaleFile())!);
        }
        string[] texts = PackagedTexts();
        List<double> bare = [], ours = [];
        // Round 0 is reported by itself, rounds 1 to 9 are left out, and the later figure is the
        // median of the remaining 30.
        for (int i = 0; i < 40; i++)
        {
            bare.Add(Stopwatches.Milliseconds(() => ParseAll(texts)));
            // Blocks this thread, so no host frame runs meanwhile: an update that waited for one
            // would never end.
            ours.Add(Stopwatches.Milliseconds(() => settings.Update().GetAwaiter().GetResult()));
        }
        Print("the first update from saved files", bare[0], ours[0]);
        Print("a later one", Median(bare[10..]), Median(ours[10..]));
    }

    private static void SetUpServices(HeadlessHost host)
    {
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName("en");
        AnalyticsController analytics = new();
        host.Scenes.Kept.Add(analytics);
        host.Scenes.Kept.Add(new Localization { Settings = GameLanguages.Settings, ActualLanguageProvider = new ActualLanguageProvider() });
        // The systems are set up one after another; each has finished before the next begins.
        foreach (ISystem system in new ISystem[] { new JobManager(), new WebFileLoader(), new RemoteConfigManager(), analytics, new Segment() })
        {
            host.StepUntil(system.Setup());
        }
    }

    /// <summary>
    /// Looks in the current host's folder, so a host must exist first.
    /// </summary>
    private static string[] PackagedTexts() =>
        [.. Directory.EnumerateFiles(Path.Combine(Host.Current.Packaged.Folder, "Settings"), "*.json", SearchOption.AllDirectories).Select(File.ReadAllText)];

    private static void ParseAll(string[] texts)
    {
        foreach (string text in texts)
        {
            JObject.Parse(text);
        }
    }

    private static double InNewProcesses(string task) => Median([.. Enumerable.Range(0, 7).Select(_ => InNewProcess(task))]);

    private static double InNewProcess(string task)
    {
        // The argument makes the program pick this measurement alone and run it directly; the
        // variable tells it which side to time.
        ProcessStartInfo start = new(Environment.ProcessPath!, "settings") { RedirectStandardOutput = true, Environment = { [Task] = task } };
        using Process process = Process.Start(start)!;
        string[] lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // The program prints the measurement's name first, so the time is on the last line. Both
        // processes write and read it in the current culture.
        return double.Parse(lines[^1]);
    }

    /// <summary>
    /// Of seven times the fourth smallest; of an even count, such as 30, the upper of the two
    /// middle ones.
    /// </summary>
    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);

    private static void Print(string what, double bare, double ours) =>
        Console.WriteLine($"  {what,-50} parsing alone {bare:0.0} ms, settings {ours:0.0} ms");
}
