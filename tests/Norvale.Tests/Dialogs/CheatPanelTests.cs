/*
 * Drives the testers' cheat panel and the mobile console by taps and typed text in a started game
 * without a window. Open shows the panel and picks a tab; Rows, Type and ForceAds then work on
 * that panel, so they need Open first. Press does the same for the console, once it is visible and
 * its button was tapped. Input takes effect only as the host steps, so each action is followed by
 * one or more steps before anything is checked.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.UIConstructor;

namespace Norvale.Tests;

public sealed class CheatPanelTests : IDisposable
{
    /// <summary>
    /// Level 60 is id 59, the value that ProgressIsDeletedOnlyAfterAQuestion expects to find
    /// untouched.
    /// </summary>
    private readonly StartedGame _game = new(prepare: static () => StartedGame.BeAt(60));

    private HeadlessHost Host => _game.Host;

    private static CheatPanelDialogController? Panel => StartedGame.Dialogs.GetActiveDialog<CheatPanelDialogController>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OnlyTestersGetIn()
    {
        StartedGame.Dialogs.ShowSettingsDialog();
        Host.StepFor(1);
        Button version = Host.Stage.FindAll<Button>().Single(static button => button.Get<CheatPanelOpenComponent>() is not null);
        Host.Tap(version);
        Host.Step();
        // The same button does nothing until the setting below is on, so the tap itself must check
        // it.
        Assert.Null(Panel);
        GameSettings.Instance.SystemSettings.WasCheatPanelEnabled = true;
        Host.Tap(version);
        Host.StepFor(1);
        foreach (DebugFilter tab in Panel!.FindAll<DebugFilter>())
        {
            Host.Tap(tab);
            Host.Step();
            Assert.Empty(ScreenFaults.Find(Host, Panel));
        }
        StartedGame.Dialogs.CloseLastActiveDialog();
        Host.StepFor(1);
        // Looking through the tabs and closing must not quit the game; only a change such as
        // another level does that.
        Assert.Equal((false, null), (Host.HasQuit, Panel));
    }

    [Fact]
    public void AnotherLevelNeedsARestart()
    {
        Open("Игра");
        // Text that is no number must leave the field usable for the next entry. The 75 is a level
        // number and is stored as id 74.
        Type("Номер уровня", "a lot");
        Type("Номер уровня", "75");
        Assert.Equal(74, GameLevelData.Current.ChaptersUnlockedLevelId);
        Assert.Equal(GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0).ReadyBackSource, ChaptersDataProvider.Instance.CurrentBackgroundSource);
        // The game quits when the panel closes and not when the number is typed.
        Panel!.CloseDialog();
        Host.Step();
        Assert.True(Host.HasQuit);
    }

    /// <summary>The second and third click of whoever looks at the version may land on that button.</summary>
    [Fact]
    public void ProgressIsDeletedOnlyAfterAQuestion()
    {
        Open("Настройки");
        Ask();
        Assert.Empty(ScreenFaults.Find(Host, Host.Stage.Find<ResetGameCard>()!));
        // At 0.7 seconds the button must still be deaf, and cancelling then leaves everything as
        // it was. The wait begins anew with the second question, where 1.1 seconds are enough: the
        // game quits and no key is left.
        Answer("Удалить", after: 0.7f);
        Answer("Отмена", after: 1);
        Assert.Equal((false, 59, null), (Host.HasQuit, GameLevelData.Current.ChaptersUnlockedLevelId, Host.Stage.Find<ResetGameCard>()));
        Ask();
        Answer("Удалить", after: 1.1f);
        Assert.Equal((true, 0), (Host.HasQuit, Host.Preferences.Keys.Count()));

        void Ask() => Host.Tap(Rows("Начать игру заново").Single().FindAll<Button>().Single());

        // The seconds run from the question or from the answer before, since the steps come ahead
        // of the tap.
        void Answer(string text, float after)
        {
            Host.StepFor(after);
            Host.Tap(Host.Stage.FindAll<PushButton>().Single(button => button.Caption?.Text == text));
            Host.Step();
        }
    }

    [Fact]
    public void AdsAreForcedOneWayOrTheOther()
    {
        Open("Настройки");
        Assert.Equal([false, false], ForceAds().Select(static toggle => toggle.IsOn));
        // Switching one toggle on takes the other away, so the remaining one is index 0 and a
        // click on it goes back to neither. ForceAds must be asked again each time, because the
        // rows change.
        ForceAds()[1].Click();
        Assert.True(PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds);
        Assert.Equal([true], ForceAds().Select(static toggle => toggle.IsOn));
        ForceAds()[0].Click();
        Assert.False(PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds);
        Assert.Equal(2, ForceAds().Length);
    }

    [Fact]
    public void AnAttributeIsSetByItsName()
    {
        Open("Сегментация");
        Type("Введите атрибут", "coins");
        Assert.Contains(Panel!.FindAll<Label>(), static label => label.Text == "200.00000");
        // An entry without a value and one with an unknown name come first, and the field must
        // still work after them. Coins is then found in spite of its capital and stored under the
        // key in small letters.
        Type("attribute : value", "coins");
        Type("attribute : value", "nobody: 5");
        Type("attribute : value", "Coins: 5");
        Assert.Equal("5", DataServices.Local.GetString("attribute_key_coins_value"));
    }

    [Fact]
    public void TheConsoleKnowsWhatHappenedBeforeItCame()
    {
        // Written before the console is shown, so the lines must come from the log's history.
        // Errors stay hidden until their kind is switched on below.
        Host.Log.Write("early");
        Host.Log.Write("broken", LogKind.Error);
        MobileConsole.SetVisible(true);
        Host.Step();
        Host.Tap(MobileConsole.Instance!.FindAll<WidgetButtonController>().Single());
        Host.Step(2);
        Assert.Contains("early", Lines());
        Assert.DoesNotContain("broken", Lines());
        Press("Scroll");
        Press("Error");
        Assert.Contains("broken", Lines());
        Assert.Empty(ScreenFaults.Find(Host, MobileConsole.Instance));
        // A tap on a line opens it, and Copy there takes that message alone. The Copy after Look
        // takes the whole log, so the first view is closed before.
        Press("broken");
        Press("Copy");
        Assert.StartsWith("broken at ", Host.Device.ClipboardText, StringComparison.Ordinal);
        Press("Close");
        Press("Look");
        Assert.Empty(ScreenFaults.Find(Host, MobileConsole.Instance.FindAll<SettingsPaneController>().Single()));
        Press("Copy");
        Assert.Contains(" Log]: early\n\n", Host.Device.ClipboardText, StringComparison.Ordinal);
    }

    [Fact]
    public void TheConsoleScrollsBackToTheFirstMessageWhileOthersCome()
    {
        MobileConsole.SetVisible(true);
        Host.Step();
        Host.Tap(MobileConsole.Instance!.FindAll<WidgetButtonController>().Single());
        Host.Step(2);
        Press("Scroll");
        for (int i = 0; i < 350; i++)
        {
            Host.Log.Write($"message {i}");
        }
        Host.Step(2);
        Assert.Equal("message 349", Lines().Last());
        // Fixed before more messages arrive. The loop writes one at each turn while the wheel
        // turns back, so scrolling must win against a growing list.
        string first = Info().First();
        Host.StepUntil(() =>
        {
            Host.Log.Write("another");
            Host.Pointer.PostWheel(20, Vector2.Zero);
            return Lines().First() == first;
        });
        // Without further input the list must stay at the top and not jump to the newest line.
        // Only then does the wheel take it down again.
        Host.StepFor(3);
        Assert.Equal(first, Lines().First());
        Host.StepUntil(() =>
        {
            Host.Pointer.PostWheel(-20, Vector2.Zero);
            return Lines().Last() == Info().Last();
        });

        IEnumerable<string> Info() => Host.Log.History.Where(static line => line.Kind == LogKind.Info).Select(static line => line.Text);
    }

    [Fact]
    public async Task SavedSettingsCanBeReadAgain()
    {
        List<string> all = [];
        foreach (BaseRemoteConfigSettings settings in GameSettings.Instance.SettingsList.OfType<BaseRemoteConfigSettings>())
        {
            if (settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting))
            {
                // Saving comes first, as the file read next is the one it writes. Settings without
                // a remote configuration are passed over.
                CheatPanelDialogController.SaveRemoteSettings(settings);
                (_, List<string> errors) = await settings.IsConfigValid(RemoteConfigUtils.GetFile(setting.KeyRemoteConfig)!);
                all.AddRange(errors.Select(error => $"{settings.GetType().Name}: {error}"));
            }
        }
        // Joined into one message, so that each error is shown on a line of its own.
        Assert.True(all.Count == 0, string.Join("\n", all));
    }

    private IEnumerable<string> Lines() => MobileConsole.Instance!.FindAll<LogMessageView>().Select(static line => line.Message.Text);

    private void Press(string text)
    {
        // The same text can stand in more than one label, so the last one found is tapped.
        Host.Tap(MobileConsole.Instance!.FindAll<Label>().Last(label => label.Text == text));
        Host.Step(2);
    }

    private void Open(string tab)
    {
        StartedGame.Dialogs.ShowCheatPanelDialog();
        Host.StepFor(1);
        Host.Tap(Panel!.FindAll<DebugFilter>().Single(filter => filter.FindAll<Label>().Single().Text == tab));
        Host.Step();
    }

    private Toggle[] ForceAds() => [.. Rows("принудительно").Select(static row => row.FindAll<Toggle>().Single())];

    private void Type(string row, string text)
    {
        TextField field = Rows(row).Single().FindAll<TextField>().Single();
        Host.Tap(field);
        Host.Step();
        // What the field already holds is selected, so the typed text replaces it; Enter then
        // hands it over.
        field.SelectAll();
        Host.Keyboard.Post(text);
        Host.Keyboard.Post(Key.Enter);
        Host.Step();
    }

    /// <summary>
    /// Part of a label is enough, but case counts. Callers that use Single rely on a text that only
    /// one row contains.
    /// </summary>
    private static IEnumerable<UIElementRoot> Rows(string text) =>
        Panel!.FindAll<UIElementRoot>().Where(row => row.FindAll<Label>().Exists(label => label.Text.Contains(text, StringComparison.Ordinal)));
}
