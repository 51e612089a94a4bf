/*
 * Starts the game under good and bad conditions: as usual, with missing folders, with a slow file,
 * with failing outside services and with different languages. Some tests call Game.Start() and
 * step the host themselves to watch the loading, while others let StartedGame do it and look at
 * the result. Failures that the game reports are collected through the host's Failed callback, so
 * a test can tell a reported failure from one that stops the game.
 */
using System.Diagnostics;
using System.Reflection;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Scenes;
using Norvale.Screens;
using Norvale.Services;
using Scene = Norvale.Scenes.Scene;

namespace Norvale.Tests;

public sealed class StartTests
{
    [Fact]
    public void TheBarMovesFromOneSceneIntoTheNextUntilTheFirstScreenIsThere()
    {
        using HeadlessHost host = new();
        Game.Start(host);
        List<int> percents = [];
        HashSet<string> captions = [];
        host.StepUntil(() =>
        {
            // Collected on every step, because a caption may be shown only briefly.
            captions.UnionWith(host.Stage.FindAll<LoadingScreen>().SelectMany(static screen => screen.FindAll<Label>()).Where(static label => label.IsLive).Select(static label => label.Text));
            // The last label that ends in a percent sign is the bar's; "60%" is stored as 60.
            if (host.Stage.FindAll<Label>().FindLast(static label => label.Text.EndsWith('%')) is { } label)
            {
                percents.Add(int.Parse(label.Text[..^1]));
            }
            // IsNull comes first, since the router does not exist during the early steps.
            return !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady;
        });
        // Equal to its own sorted copy, so the bar never moves back.
        Assert.Equal(percents.Order(), percents);
        Assert.Contains("Downloads", captions);
        // Rejects a leading bracket and a small letter directly followed by a capital, as in
        // "loadingScreen".
        Assert.All(captions, static caption => Assert.DoesNotMatch(@"^\[|\p{Ll}\p{Lu}", caption)); // no names from the code
        Assert.Equal(5, percents[0]);
        // Looks at the first value after the last 60: in 60, 60, 68 it is 68. A greater leap or a
        // smaller step at this point fails.
        Assert.InRange(percents[percents.LastIndexOf(60) + 1], 67, 70);
        Assert.Equal(100, percents[^1]);
        Assert.Equal(Scene.Game, host.Scenes.Active!.Name);
        Assert.Null(host.Scenes.Find(Scene.Intro));
        Assert.Equal(1, PlayerInventory.Instance.LocalPlayerData.Settings.SessionNumber);
    }

    /// <summary>
    /// Each case packages more folders than the one before, so the start gets further and a
    /// different message is expected.
    /// </summary>
    [Theory]
    [InlineData("", "TextureHandler could not be set up")]
    [InlineData("Localization", "A game file is missing")]
    [InlineData("Localization GameData Settings Levels Textures", "DefaultGameGraphicsLoader could not be set up")]
    public void AServiceThatFailsIsNamedAndThePlayerCanQuit(string packaged, string message)
    {
        string files = Directory.CreateTempSubdirectory("packaged-").FullName;
        // Splitting an empty text would otherwise give one empty name, and the link would be made
        // at the path of the existing folder itself.
        foreach (string folder in packaged.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Directory.CreateSymbolicLink(Path.Combine(files, folder), Path.Combine(AppContext.BaseDirectory, "assets", folder));
        }
        List<Exception> failures = [];
        using HeadlessHost host = new() { Packaged = new PackagedFiles(files), Failed = failures.Add };
        Game.Start(host);
        host.StepUntil(() => host.Stage.FindAll<StartFailureCard>().Count > 0);
        Assert.Contains(failures, static failure => failure.ToString().Contains(".Setup()"));
        Assert.Contains(host.Stage.FindAll<Label>(), label => label.Text.Contains(message));
        // Single() also checks that quitting is the one choice offered.
        host.Tap(host.Stage.FindAll<PushButton>().Single());
        host.Step();
        Assert.True(host.HasQuit);
        // Deletes the links but does not follow them, so the shipped assets stay.
        Directory.Delete(files, recursive: true);
    }

    /// <summary>Meanwhile the first landscape is ready, and another thread wants to blur it.</summary>
    [Fact]
    public void ASlowDiskDelaysTheStartAndNothingElse()
    {
        const string Name = "GameData/TextureHandlerSettings.json";
        using LinkedAssets assets = new();
        // Puts a named pipe in place of the settings file. Unlink() runs while the arguments are
        // built, so the path is free when mkfifo needs it. The shell returns at once, and its
        // background part writes the real contents a second later; until then a reader of the pipe
        // is blocked.
        Process.Start("sh", ["-c", """mkfifo "$1"; (sleep 1; cat "$0" > "$1") &""", Path.Combine(LinkedAssets.Original, Name), assets.Unlink(Name)]).WaitForExit();
        // There is nothing to assert: the start has to complete without an exception.
        new StartedGame(new HeadlessHost { Packaged = assets.Files }).Dispose();
    }

    /// <summary>Before any service is there. If one class failed, those after it would hold up the loading bar.</summary>
    [Fact]
    public void AllSettingsAreReadAhead()
    {
        using HeadlessHost host = new();
        Task reading = GameSettings.Rehearse();
        host.StepUntil(reading);
        // The wait ends when the task does, whether it succeeded or not, so its exception has to
        // be checked separately.
        Assert.Null(reading.Exception);
    }

    /// <summary>Ads, reports, reminders, the cloud, the store: all of them fail, whatever they are asked.</summary>
    [Fact]
    public void WithoutAnyOutsideServiceTheGameIsAsGood()
    {
        List<Exception> failures = [];
        using HeadlessHost host = new() { Failed = failures.Add };
        StartedGame.BeAt(24);
        // Replaces each public service by a proxy before the game starts, so that the start itself
        // already meets the failures.
        foreach (PropertyInfo service in typeof(OutsideServices).GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            service.SetValue(OutsideServices.Current, DispatchProxy.Create(service.PropertyType, typeof(Failing)));
        }
        using StartedGame game = new(host);
        new SensiblePlayer(host).FindAWord();
        // Shows that the failing services were really called; otherwise the word found above would
        // prove nothing.
        Assert.Contains(failures, static failure => failure is TimeoutException);
    }

    /// <summary>
    /// DispatchProxy derives a class from this one at run time, so it must not be sealed and needs
    /// a constructor without parameters.
    /// </summary>
    public class Failing : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => throw new TimeoutException(targetMethod?.Name);
    }

    [Fact]
    public void JavaCallsTheGameBackWhenAsked()
    {
        using HeadlessHost host = new();
        TempFixJavaProxyCrash.Fix();
        // The call has to come back and leave its line as the newest entry in the log.
        Assert.Equal("==== Init TempFixJavaProxyCrash ====", host.Log.History[^1].Text);
    }

    [Fact]
    public void TheGameStartsInTheLanguageThatItKnowsBest()
    {
        using HeadlessHost host = new();
        // The device reports a region as well, and only "en" is expected in the settings.
        host.Device.Language = "en-GB";
        Game.Start(host);
        Assert.Equal("en", PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName);
        // With "ja" in the settings the game must still speak English, and the next start must put
        // "en" back.
        PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName = "ja";
        Assert.Equal(Language.English, Localization.Instance.Controller.GetActual());
        using HeadlessHost second = host.Restart();
        Game.Start(second);
        Assert.Equal("en", PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName);
    }
}
