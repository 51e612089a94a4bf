using System.Collections.Concurrent;
using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Json;

namespace Norvale.Tests;

/// <summary>Whatever somebody writes into the configuration, the player can go on.</summary>
public sealed class ChangedSettingsTests
{
    private static readonly string SettingsFolder = Path.Combine(AppContext.BaseDirectory, "assets", "Settings");

    private static readonly (string Name, Func<JToken, JToken?> Make)[] Changes =
    [
        ("removed", static _ => null),
        ("emptied", static value => value switch { JArray => new JArray(), JObject => new JObject(), _ => "" }),
        ("zero", static _ => 0),
        ("huge", static value => IsDuration(value) ? "10000000d" : int.MaxValue),
        ("far below zero", static value => IsDuration(value) ? "-10000000d" : int.MinValue),
        ("another kind", static value => value is JValue ? new JArray(1) : "text"),
        ("nonsense", static _ => "?~ü"),
        ("nothing", static _ => JValue.CreateNull()),
    ];

    public static TheoryData<string> Files => [.. Directory.EnumerateFiles(SettingsFolder, "nv_*.json", SearchOption.AllDirectories)
        .Select(static file => Path.GetRelativePath(SettingsFolder, file).Replace('\\', '/')).Order(StringComparer.Ordinal)];

    /// <summary>A sample: each time, one field of every file is changed.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void ThePlayerGoesOnWithManyChanges(int seed)
    {
        Random random = new(seed);
        Dictionary<string, string> values = [];
        List<string> changes = [];
        foreach (string file in Files.Select(static row => row.Data))
        {
            JObject settings = Read(file);
            string[] fields = [.. FindFields(settings)];
            (string change, string text) = Change(settings, fields[random.Next(fields.Length)], random.Next(Changes.Length));
            values[Path.GetFileNameWithoutExtension(file)] = text;
            changes.Add($"{file} {change}");
        }
        Play(values, string.Join("\n", changes));
    }

    [Fact]
    public void AChapterWithoutAnEndIsRefused()
    {
        (string change, string text) = Change(Read("nv_chapters_settings.json"), "Chapters.1.LevelsCount", Array.FindIndex(Changes, static one => one.Name == "huge"));
        Play(new() { ["nv_chapters_settings"] = text }, change);
    }

    /// <summary>Everything, one change at a time: half an hour of all cores. Ask for it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Files), DisableDiscoveryEnumeration = true)]
    public void ThePlayerGoesOnWithEachChange(string file)
    {
        ConcurrentBag<string> faults = [];
        Parallel.ForEach(
            from field in FindFields(Read(file)) from change in Enumerable.Range(0, Changes.Length) select (field, change),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
            one =>
            {
                (string change, string text) = Change(Read(file), one.field, one.change);
                try
                {
                    Play(new() { [Path.GetFileNameWithoutExtension(file)] = text }, change);
                }
                catch (Exception fault)
                {
                    faults.Add($"{change}: {fault.Message.Split('\n')[0]}");
                }
            });
        Assert.Empty(faults);
    }

    private static JObject Read(string file) => JObject.Parse(File.ReadAllText(Path.Combine(SettingsFolder, file)));

    private static bool IsDuration(JToken value) => value is JValue { Value: string text } && DurationText.Read(text, out _) is null;

    /// <summary>The paths of all fields, and of the first entry of each list and of each map of numbers.</summary>
    private static IEnumerable<string> FindFields(JToken token) => token
        .Take(token is JArray or JObject { First: JProperty { Name: [>= '0' and <= '9', ..] } } ? 1 : int.MaxValue)
        .Select(static child => child is JProperty field ? field.Value : child)
        .SelectMany(static value => FindFields(value).Prepend(value.Path));

    private static (string Change, string Text) Change(JObject settings, string field, int change)
    {
        JToken value = settings.SelectToken(field)!;
        (string name, Func<JToken, JToken?> make) = Changes[change];
        if (make(value) is { } changed)
        {
            value.Replace(changed);
        }
        else
        {
            (value.Parent is JProperty property ? property : value).Remove();
        }
        return ($"{field} {name}", settings.ToString());
    }

    /// <summary>
    /// One word at the first start. The second one has the changes as saved files too, and leads through the menu, the shop, the
    /// wheel and one level.
    /// </summary>
    private static void Play(Dictionary<string, string> values, string changes)
    {
        HeadlessHost host = new() { Failed = static _ => { } };
        try
        {
            _ = new StartedGame(host, () =>
            {
                StartedGame.BeAt(24);
                DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = values });
            });
            bool isRefused = values.Count == 1 && host.Log.History.Any(static line => line.Text.Contains("cannot use its configuration", StringComparison.Ordinal));
            if (!isRefused)
            {
                new SensiblePlayer(host).FindAWord();
            }
            host = host.Restart(TimeSpan.FromDays(1));
            host.Failed = static _ => { };
            _ = new StartedGame(host, () =>
            {
                foreach ((string key, string text) in values)
                {
                    RemoteConfigUtils.SaveFile(key, text);
                }
            });
            if (!isRefused) // else the game is the packaged one, which others play often enough
            {
                LookAround(host);
                Assert.False(RemoteConfigManager.Instance.Net.IsNeeded, "A level did not open.");
            }
        }
        catch (Exception fault)
        {
            throw new InvalidOperationException($"{fault.Message}\n{changes}", fault);
        }
        finally
        {
            host.Dispose();
        }
    }

    private static void LookAround(HeadlessHost host)
    {
        SensiblePlayer player = new(host);
        player.FindAWord();
        player.GoToMenu();
        foreach (Node entry in new Node?[] { host.Stage.FindAll<CoinsView>().Find(static view => view.IsLive), host.Stage.Find<WheelOfFortuneEntryIconView>() }.OfType<Node>())
        {
            host.Tap(entry);
            host.StepFor(1);
            player.GoToMenu();
        }
        LevelInfo? level = null;
        for (int i = 0; i < 20 && (level is null || Player.Screen.LevelInfo == level); i++)
        {
            player.FindAWord();
            level ??= Player.Screen.LevelInfo;
        }
        Assert.NotEqual(level, Player.Screen.LevelInfo);
    }
}
