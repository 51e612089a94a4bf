/*
 * Damages the shipped settings files field by field and plays the game with the result.
 * FindChanges pairs each field it finds with each kind of change and shuffles the pairs; MakeRound
 * picks one pair per file, and Play starts the game twice with that set. A few rounds run as a
 * sample, while the explicit test covers the whole list in parallel. A round passes when words can
 * be found and a level completed without an exception.
 */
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

    /// <summary>
    /// The rest of the class refers to a change by its index here. A null from Make takes the field
    /// out, whereas the last entry leaves it in place holding a JSON null. Durations get an extreme
    /// duration text in place of a number, so that the value can still be read as one.
    /// </summary>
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

    /// <summary>All changes of each file, in an order that brings other partners together each time.</summary>
    private static readonly (string File, (string Field, int Change)[] Changes)[] Files =
        [.. Directory.EnumerateFiles(SettingsFolder, "nv_*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(static file => (file, FindChanges(file)))];

    /// <summary>A sample.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void ThePlayerGoesOnWithAChangeInEachFile(int round) => Play(MakeRound(round));

    /// <summary>Everything: ten minutes of all cores. Ask for it with <c>-explicit only</c>.</summary>
    [Fact(Explicit = true)]
    public void ThePlayerGoesOnWithEveryChange()
    {
        ConcurrentBag<string> faults = [];
        // The longest file sets the number of rounds. Shorter ones start over through the
        // remainder in MakeRound, so no change is left out: with 16 changes, round 20 uses number
        // 4.
        Parallel.For(0, Files.Max(static file => file.Changes.Length), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, round =>
        {
            List<(string Key, string Change, string Text)> changes = MakeRound(round);
            if (FindFault(changes) is { } fault)
            {
                // A round mixes one change from each file, so after a failure each is played alone
                // to find the guilty ones. If none fails by itself, the fault of the combination
                // is reported.
                string[] alone = [.. changes.Select(static change => FindFault([change])).OfType<string>()];
                faults.Add(alone.Length > 0 ? string.Join("\n", alone) : fault);
            }
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void AChapterWithoutAnEndIsRefused()
    {
        string file = Files.First(static file => file.File.EndsWith("nv_chapters_settings.json")).File;
        // The second argument is a path into the JSON and the third an index, looked up by name so
        // that reordering the table does no harm. The count is a number and not a duration text,
        // so it becomes int.MaxValue.
        Play([Change(file, "Chapters.1.LevelsCount", Array.FindIndex(Changes, static one => one.Name == "huge"))]);
    }

    private static List<(string Key, string Change, string Text)> MakeRound(int round) =>
        [.. from file in Files let one = file.Changes[round % file.Changes.Length] select Change(file.File, one.Field, one.Change)];

    /// <summary>
    /// With eight kinds of change, a file with 10 field paths gives 80 pairs.
    /// </summary>
    private static (string Field, int Change)[] FindChanges(string file)
    {
        (string Field, int Change)[] changes =
            [.. from field in FindFields(JObject.Parse(File.ReadAllText(file))) from change in Enumerable.Range(0, Changes.Length) select (field, change)];
        // The fixed seed gives a round the same changes on each run, so a failing round number can
        // be played again.
        new Random(1).Shuffle(changes);
        return changes;
    }

    /// <summary>
    /// A null from Read means the text was understood.
    /// </summary>
    private static bool IsDuration(JToken value) => value is JValue { Value: string text } && DurationText.Read(text, out _) is null;

    /// <summary>The paths of all fields, and of the first entry of each list and of each map of numbers.</summary>
    private static IEnumerable<string> FindFields(JToken token) => token
        .Take(token is JArray or JObject { First: JProperty { Name: [>= '0' and <= '9', ..] } } ? 1 : int.MaxValue)
        .Select(static child => child is JProperty field ? field.Value : child)
        .SelectMany(static value => FindFields(value).Prepend(value.Path));

    private static (string Key, string Change, string Text) Change(string file, string field, int change)
    {
        // The file is parsed anew for each change because the tree is altered below; a shared one
        // would carry earlier changes along.
        JObject settings = JObject.Parse(File.ReadAllText(file));
        JToken value = settings.SelectToken(field)!;
        (string name, Func<JToken, JToken?> make) = Changes[change];
        // A value cannot be taken out of its JProperty, so for a field the whole property is
        // removed; an entry of a list is removed itself.
        if (make(value) is { } changed)
        {
            value.Replace(changed);
        }
        else
        {
            (value.Parent is JProperty property ? property : value).Remove();
        }
        string key = Path.GetFileNameWithoutExtension(file);
        return (key, $"{key} {field} {name}", settings.ToString());
    }

    /// <summary>
    /// Turns the outcome of Play into a value: null when it passed, otherwise the message. Failed
    /// asserts are caught as well, so one bad round does not end the parallel loop.
    /// </summary>
    private static string? FindFault(List<(string Key, string Change, string Text)> changes)
    {
        try
        {
            Play(changes);
            return null;
        }
        catch (Exception fault)
        {
            return fault.Message;
        }
    }

    /// <summary>
    /// One word at the first start. The second one has the changes as saved files too, and leads through the menu, the shop, the
    /// wheel and one level.
    /// </summary>
    private static void Play(List<(string Key, string Change, string Text)> changes)
    {
        HeadlessHost host = new() { Failed = static _ => { } };
        try
        {
            _ = new StartedGame(host, () =>
            {
                StartedGame.BeAt(24);
                // The first start finds the changes as saved remote values, keyed by file name
                // without its extension.
                DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = changes.ToDictionary(static one => one.Key, static one => one.Text) });
            });
            new SensiblePlayer(host).FindAWord();
            // The variable is reassigned so that the finally block disposes the host in use. The
            // new host needs its own Failed handler, which is set next.
            host = host.Restart(TimeSpan.FromDays(1));
            host.Failed = static _ => { };
            _ = new StartedGame(host, () =>
            {
                foreach ((string key, _, string text) in changes)
                {
                    RemoteConfigUtils.SaveFile(key, text);
                }
            });
            LookAround(host);
            Assert.False(RemoteConfigManager.Instance.Net.IsNeeded, "A level did not open.");
        }
        catch (Exception fault)
        {
            // FindFault passes on just the message, so the list of changes has to be part of it;
            // otherwise nobody could tell which setting broke the round.
            throw new InvalidOperationException($"{fault.Message}\n{string.Join("\n", changes.Select(static one => one.Change))}", fault);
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
        // A changed setting may leave the coins or the wheel without an entry; OfType drops such
        // nulls, and the tour goes on with what is there.
        foreach (Node entry in new Node?[] { host.Stage.FindAll<CoinsView>().Find(static view => view.IsLive), host.Stage.Find<WheelOfFortuneEntryIconView>() }.OfType<Node>())
        {
            host.Tap(entry);
            host.StepFor(1);
            player.GoToMenu();
        }
        LevelInfo? level = null;
        // The first level seen is kept in level, and words are found until the screen shows
        // another one. Twenty words are the limit, so a level that cannot be finished ends in the
        // assert below and not in an endless loop.
        for (int i = 0; i < 20 && (level is null || Player.Screen.LevelInfo == level); i++)
        {
            player.FindAWord();
            level ??= Player.Screen.LevelInfo;
        }
        Assert.NotEqual(level, Player.Screen.LevelInfo);
    }
}
