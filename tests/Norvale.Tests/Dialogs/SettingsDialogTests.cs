/*
 * Covers the settings dialog and its neighbours: sound switches, leaving a level or the game, mail
 * to the support, muffled music and click sounds. Each test starts a game of its own and disposes
 * it through a using declaration, and Open reaches the dialog by tapping the settings button of a
 * given screen. Router, dialogs and audio are static, so after a restart they speak for the newer
 * game.
 */
using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Audio;

namespace Norvale.Tests;

public sealed class SettingsDialogTests
{
    /// <summary>
    /// The second switch belongs to the music. A volume of 0 means full loudness here, and
    /// SoundGroup.Silence means muted.
    /// </summary>
    [Fact]
    public void SwitchesSilenceTheirSoundsAndAreRemembered()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(40));
        SettingsDialogController settings = Open(game, StartedGame.Router.Screens[AppScreenType.Main]);
        Assert.Empty(ScreenFaults.Find(game.Host));
        game.Host.Tap(settings.FindAll<Switch>()[1]);
        game.Host.Step(2);
        Assert.Equal((0, SoundGroup.Silence), (AudioController.Instance.SoundGroup.Volume, AudioController.Instance.MusicGroup.Volume));

        using StartedGame again = new(game.Host.Restart());
        // Read before the dialog is opened again, so the remembered choice must have been applied
        // by the start itself.
        Assert.Equal((0, SoundGroup.Silence), (AudioController.Instance.SoundGroup.Volume, AudioController.Instance.MusicGroup.Volume));
        settings = Open(again, StartedGame.Router.Screens[AppScreenType.Main]);
        Assert.Equal([true, false], settings.FindAll<Switch>().Select(static one => one.IsOn));
    }

    [Fact]
    public void LeadsOutOfALevelAndOutOfTheGame()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        Assert.Equal(AppScreenType.Game, StartedGame.Router.CurrentScreen.Value);
        Player player = new(game.Host);
        Open(game, StartedGame.Router.Screens[AppScreenType.Game]);
        player.Press("Main menu");
        game.Host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Main && !StartedGame.Dialogs.HasActiveDialog());

        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepFor(1);
        player.Press("Stay");
        // Lets the question close, so that the next Back key asks anew.
        game.Host.StepFor(1);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepFor(1);
        player.Press("Quit");
        game.Host.Step();
        Assert.True(game.Host.HasQuit);
    }

    /// <summary>
    /// The mail opens only with a connection, and its body carries the level and the app version
    /// for the support.
    /// </summary>
    [Fact]
    public void AQuestionToTheSupportCarriesWhatTheyNeedToKnow()
    {
        MailingDevice device = new() { AppVersion = "1.2.3" };
        using StartedGame game = new(new HeadlessHost { Device = device }, static () => StartedGame.BeAt(42));
        PushButton button = Buttons.Refusal("Help");
        button.Traits.Add(new OpenEmail { Url = "help@example.org", PassPhrase = "phrase" });
        game.Host.Stage.Add(button);
        game.Host.Step();
        device.Reachability = Reachability.None;
        button.Click();
        // Nothing was handed to the device, so the property still holds its initial value.
        Assert.Equal("", device.Opened);
        device.Reachability = Reachability.LocalNetwork;
        button.Click();
        // The subject is escaped, with %3A%20 for a colon and a space, and the body begins with
        // two line breaks, which leave room for the player's own words.
        Assert.StartsWith("mailto:help@example.org?subject=Norvale%3A%20Crosswords&body=%0A%0A", device.Opened);
        string body = Uri.UnescapeDataString(device.Opened);
        Assert.Contains("\nChapterLevel: 42\nTotalLevel: 42\nApp Version: 1.2.3\nMeta:\n", body);
        Assert.DoesNotContain("Appmetrica", body);
    }

    /// <summary>
    /// The low-pass filter depends on whether any dialog is open, not on the one that closed last.
    /// </summary>
    [Fact]
    public void TheMusicStaysMuffledUntilTheLastDialogCloses()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(40));
        SoundGroup music = AudioController.Instance.MusicGroup;
        SettingsDialogController settings = Open(game, StartedGame.Router.Screens[AppScreenType.Main]);
        Assert.Equal(LowPassComponent.MuffledHz, music.LowPass);
        StartedGame.Dialogs.ShowLanguageDialog()!.CloseDialog();
        game.Host.StepFor(1);
        // The language dialog has gone, but the settings below it are still open.
        Assert.Equal(LowPassComponent.MuffledHz, music.LowPass);
        StartedGame.Dialogs.ShowLanguageDialog();
        // Closes the lower dialog before the upper one, so the filter must not rely on dialogs
        // closing in the reverse order of opening.
        settings.CloseDialog();
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        game.Host.StepFor(1);
        Assert.Equal(LowPassComponent.OpenHz, music.LowPass);
    }

    /// <summary>
    /// Taps controls of different kinds one after another. The order matters, since each tap can
    /// open or close the dialog in which the next control is found.
    /// </summary>
    [Fact]
    public void EveryClickIsHeardOnce()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(40));
        SettingsDialogController settings = Open(game, StartedGame.Router.Screens[AppScreenType.Main]);
        Hear(settings.FindAll<Switch>()[1]);
        Hear(new Player(game.Host).FindButton("English")!);
        LanguageDialogController languages = StartedGame.Dialogs.GetActiveDialog<LanguageDialogController>()!;
        Hear(languages.FindAll<ChoiceButton>()[1]);
        // Goes back to the first language before saving, because the buttons further down are
        // found by their English captions.
        Hear(languages.FindAll<ChoiceButton>()[0]);
        Hear(languages.FindAll<LanguageSaveButtonView>()[0]);
        Hear(settings.FindAll<PushButton>().Single(static button => button.Caption?.Text == "Quit"));
        Hear(new Player(game.Host).FindButton("Stay")!);
        settings.CloseDialog();
        game.Host.StepFor(1);
        Hear(StartedGame.Router.Screens[AppScreenType.Main].Find<CoinsView>()!);
        StartedGame.Dialogs.CloseLastActiveDialog();
        game.Host.StepFor(1);
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true); // the shop has a gift for who leaves
        game.Host.StepFor(1);
        Hear(StartedGame.Router.Screens[AppScreenType.Main].Find<PlayGameButton>()!);

        // Exactly one more click must be counted: none means a silent control, two mean that the
        // tap was sounded twice. The second after the check lets a dialog opened by the tap settle
        // before the next one.
        void Hear(Node button)
        {
            int before = AudioController.Instance.ClicksCount;
            game.Host.Tap(button);
            game.Host.Step();
            Assert.True(AudioController.Instance.ClicksCount == before + 1, $"{button}: {AudioController.Instance.ClicksCount - before} clicks");
            game.Host.StepFor(1);
        }
    }

    /// <summary>
    /// Builds the sliding switch by hand, with its own label and sound group, and collects every
    /// change it reports.
    /// </summary>
    [Fact]
    public void ASlidingSwitchTurnsOnceForEachClickOrDrag()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(40));
        Label name = new(Texts.Row);
        Slider bar = Bars.Slider(200);
        SwitchOnOffSetting sounds = new()
        {
            Size = bar.Size,
            Layer = Layers.Tutorials,
            Bar = bar.Bar,
            Knob = bar.Knob,
            LabelValue = name,
            OnKey = "Dialog.Exit.Quit",
            OffKey = "Dialog.Exit.Close",
            AudioMixerGroup = new SoundGroup(),
        };
        List<bool> told = [];
        // Setting the initial state is not reported, as the list at the end holds only the two
        // turns made by the player.
        sounds.ReInit(true, told.Add);
        game.Host.Stage.Add(sounds, name);
        game.Host.Step();
        Assert.Equal("Quit", name.Text);
        game.Host.Tap(sounds);
        game.Host.Tap(sounds);
        game.Host.StepFor(1);
        // The second tap arrives while the knob is still sliding and is ignored. Had both counted,
        // the switch would be on again.
        Assert.Equal((false, 0, "Stay", SoundGroup.Silence), (sounds.CurrentState, sounds.Value, name.Text, sounds.AudioMixerGroup.Volume));
        game.Host.Press(sounds.ToWorld(Vector2.Zero));
        game.Host.Drag(sounds.ToWorld(new Vector2(30, 0)));
        // The drag comes in two moves but may report just one change, which turns the switch back
        // on.
        game.Host.Drag(sounds.ToWorld(new Vector2(60, 0)));
        game.Host.Release();
        game.Host.StepFor(1);
        Assert.Equal([false, true], told);
    }

    /// <summary>
    /// Expects exactly one settings button on the screen, as Single throws otherwise, and gives the
    /// dialog a second to open.
    /// </summary>
    private static SettingsDialogController Open(StartedGame game, BaseScreenController screen)
    {
        game.Host.Tap(screen.FindAll<SettingsButtonView>().Single());
        game.Host.StepFor(1);
        return StartedGame.Dialogs.GetActiveDialog<SettingsDialogController>()!;
    }

    /// <summary>
    /// Keeps the address it is asked to open instead of leaving the game, so that a test can read
    /// the mail.
    /// </summary>
    private sealed class MailingDevice : Device
    {
        public string Opened { get; private set; } = "";

        protected override bool OpenSafeLink(string address)
        {
            Opened = address;
            return true;
        }
    }
}
