using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;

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
        ("huge", static _ => int.MaxValue),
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
    [InlineData(7)]
    [InlineData(8)]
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

    /// <summary>Everything, one change at a time: an hour of all cores. Ask for it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Files), DisableDiscoveryEnumeration = true)]
    public void ThePlayerGoesOnWithEachChange(string file)
    {
        List<string> faults = [];
        foreach (string field in FindFields(Read(file)))
        {
            for (int i = 0; i < Changes.Length; i++)
            {
                (string change, string text) = Change(Read(file), field, i);
                try
                {
                    Play(new() { [Path.GetFileNameWithoutExtension(file)] = text }, change);
                }
                catch (Exception fault)
                {
                    faults.Add($"{change}: {fault.Message.Split('\n')[0]}");
                }
            }
        }
        Assert.Empty(faults);
    }

    private static JObject Read(string file) => JObject.Parse(File.ReadAllText(Path.Combine(SettingsFolder, file)));

    /// <summary>The paths of all fields; of a list, those of its first entry.</summary>
    private static IEnumerable<string> FindFields(JToken token) => token switch
    {
        JObject record => record.Properties().SelectMany(static field => FindFields(field.Value).Prepend(field.Value.Path)),
        JArray { Count: > 0 } list => FindFields(list[0]),
        _ => [],
    };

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
            value.Parent!.Remove();
        }
        return ($"{field} {name}", settings.ToString());
    }

    /// <summary>Through the menu, the shop, the wheel and one level.</summary>
    private static void Play(Dictionary<string, string> values, string changes)
    {
        using HeadlessHost host = new() { Failed = static _ => { } };
        try
        {
            using StartedGame game = new(host, () =>
            {
                StartedGame.BeAt(24);
                DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = values });
            });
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
        catch (Exception fault)
        {
            throw new InvalidOperationException($"{fault.Message}\n{changes}", fault);
        }
    }
}
