/*
 * Checks what the audio controller makes audible by listening to the mixer's output. The
 * constructor writes small sound and music files and a table of actions into a temporary folder,
 * from which the host takes its packaged files. A usual test calls Start, asks for a sound or
 * music, steps the host and compares Listen with a sum of file levels. The dialog test follows the
 * cutoff of the music's low-pass filter instead, and one test drives a single music player without
 * the controller.
 */
using Kiln;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Audio;

namespace Norvale.Tests;

/// <summary>Every clip is a constant of its own, so the sum tells which of them sound.</summary>
public sealed class AudioControllerTests : IDisposable
{
    /// <summary>
    /// Levels in thousandths of full scale, whose sums stay far below 1.0. A, B and C are 1, 2 and
    /// 4, so each choice of them gives a different sum, such as 5 for A and C.
    /// </summary>
    private const int A = 1, B = 2, C = 4, Main = 10, Game0 = 20, Game1 = 30, MainToGame = 100, Ambient = 200;

    private readonly string _files = Directory.CreateTempSubdirectory("sounds-").FullName;
    private readonly HeadlessHost _host;

    public AudioControllerTests()
    {
        Write("Sounds/a", A);
        Write("Sounds/b", B);
        Write("Sounds/c", C);
        Write("Music/Main", Main);
        Write("Music/Game0", Game0);
        Write("Music/Game1", Game1);
        Write("Music/MainToGame", MainToGame);
        Write("Music/Ambient0", Ambient);
        File.WriteAllText(Path.Combine(_files, "Sounds/Actions.json"), """
            {
              "SelectCharacter": { "Clips": ["a", "b", "c"], "OutsideIndex": "SelectLastIndex" },
              "ParachuteFinish": { "Clips": ["a", "b", "c"] },
              "Back": { "Clips": ["a"] },
              "DialogChapterCompleteShow": { "Clips": ["b"] }
            }
            """);
        _host = new HeadlessHost { Packaged = new PackagedFiles(_files), Random = new EvenTouch() };
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_files, recursive: true);
    }

    /// <summary>
    /// Index 6 lies outside the three clips: SelectLastIndex turns it into c, and without that
    /// setting it comes out as a. Store has no entry in Actions.json and stays silent.
    /// </summary>
    [Theory]
    [InlineData(AudioActionType.SelectCharacter, 1, B)]
    [InlineData(AudioActionType.SelectCharacter, 6, C)]
    [InlineData(AudioActionType.ParachuteFinish, 6, A)]
    [InlineData(AudioActionType.Back, 6, A)]
    [InlineData(AudioActionType.Store, 0, 0)]
    public void AnActionPlaysItsVariant(AudioActionType action, int index, int heard)
    {
        Start().PlayAudioAction(action, index);
        Assert.Equal(heard, Listen());
        _host.StepFor(1);
        Assert.Equal(0, Listen());
    }

    [Fact]
    public void AFrameStartsThreeSoundsAndEachOnlyOnce()
    {
        AudioController audio = Start();
        foreach (int letter in new[] { 0, 1, 1, 2 })
        {
            audio.PlayAudioAction(AudioActionType.SelectCharacter, letter); // a fast trace takes several letters in a frame
        }
        audio.PlayAudioAction(AudioActionType.Back);
        // Clips a, b and c take the three starts of this frame. The second b and the a of Back are
        // dropped, which leaves 1 + 2 + 4 = 7.
        Assert.Equal(A + B + C, Listen());
        audio.PlayAudioAction(AudioActionType.DialogChapterCompleteShow); // a country is finished
        // This action is heard in spite of both limits, as a second b on top: 7 + 2 = 9.
        Assert.Equal(A + B + C + B, Listen());
        _host.Step();
        audio.PlayAudioAction(AudioActionType.Back);
        Assert.Equal(A + B + C + B + A, Listen());
    }

    [Fact]
    public void AnyVariantMayBeDrawnButNeverTwiceInARow()
    {
        AudioController audio = Start();
        List<int> heard = [];
        for (int i = 0; i < 50; i++)
        {
            audio.PlayAudioAction(AudioActionType.SelectCharacter);
            heard.Add(Listen());
            // Longer than the half second of a clip, so one draw has ended before the next is
            // heard.
            _host.StepFor(0.6f);
        }
        Assert.Equal([A, B, C], heard.Distinct().Order());
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), static pair => pair.First == pair.Second);
    }

    [Fact]
    public void ADelayedActionWaitsForTheGamesTime()
    {
        AudioController audio = Start();
        audio.PlayAudioActionWithDelay(AudioActionType.Back, 0.5f);
        _host.Clock.TimeScale = 0;
        _host.StepFor(5);
        Assert.Equal(0, Listen());
        _host.Clock.TimeScale = 1;
        _host.StepFor(0.6f);
        Assert.Equal(A, Listen());
    }

    [Fact]
    public void MusicFollowsTheScreens()
    {
        AudioController audio = Start();
        audio.PlayBackgroundMusic(AppScreenType.Main);
        audio.PlayGameScreenAmbientMusic(0, uniqueId: false);
        _host.StepFor(3);
        // The files are half a second long, so hearing both after 3 seconds shows that music
        // repeats.
        Assert.Equal(Main + Ambient, Listen());

        audio.TransitBackgroundMusic(ScreenTransitionType.MainToGame);
        _host.StepFor(0.1f);
        // The transition sounds at its full 100 while the old 210 is partly faded, so the sum lies
        // strictly between 100 and 310.
        Assert.InRange(Listen(), MainToGame + 1, MainToGame + Main + Ambient - 1);
        _host.StepFor(1);
        Assert.Equal(0, Listen());

        audio.PlayBackgroundMusic(AppScreenType.Game);
        audio.ContinuePlayMainGameScreenAmbientMusic();
        _host.StepFor(0.4f);
        int first = Listen() - Ambient;
        _host.StepFor(0.5f);
        // The two samples are half a second apart, the length of one track, so they catch two
        // different tracks. Sorting them leaves open which one comes first.
        Assert.Equal([Game0, Game1], new[] { first, Listen() - Ambient }.Order());
    }

    [Fact]
    public void MusicThatComesBackIsNotSilencedByTheOldFade()
    {
        AudioController audio = Start();
        audio.PlayGameScreenAmbientMusic(0, uniqueId: false);
        _host.StepFor(1);
        audio.TransitBackgroundMusic(ScreenTransitionType.MainToGame);
        _host.StepFor(0.1f);
        audio.ContinuePlayMainGameScreenAmbientMusic();
        // The old fade would have ended by now, so the full ambient level shows that it no longer
        // acts on the music.
        _host.StepFor(3);
        Assert.Equal(Ambient, Listen());
    }

    [Fact]
    public void MusicLeavesTheMemoryWhenItIsMuted()
    {
        SoundSource source = _host.Mixer.CreateSource(new SoundGroup());
        BaseBackgroundAudioController music = new(source, "Music/Main");
        _host.Stage.Add(music);
        music.Play(0);
        _host.Step(2);
        Assert.Equal(Main, Listen());
        music.Mute(0.1f);
        _host.StepFor(0.2f);
        Assert.Null(source.Clip);

        music.Play(0);
        music.Mute(0); // before it is read
        // Reading the file may finish during these frames, and it must neither put the clip back
        // nor start it.
        _host.Step(5);
        Assert.Equal((null, 0), (source.Clip, Listen()));
    }

    [Fact]
    public void ASoundThatIsMissingOrDamagedIsReported()
    {
        List<Exception> failures = [];
        _host.Failed = failures.Add;
        File.WriteAllText(Path.Combine(_files, "Sounds/a.wav"), "damaged");
        AudioController audio = Start();
        Assert.Empty(failures);
        audio.PlayAudioAction(AudioActionType.Back);
        audio.PlayAudioAction(AudioActionType.Back);
        Assert.Equal(0, Listen());
        // The damage shows when the clip is wanted, not during Setup, and goes to Failed instead
        // of being thrown at the caller. The two plays lead to one report.
        Assert.IsType<InvalidDataException>(Assert.Single(failures));

        File.Delete(Path.Combine(_files, "Sounds/a.wav"));
        Assert.Throws<FileNotFoundException>(() => ActionSound.LoadAll(_host.Packaged));
    }

    [Theory]
    [InlineData(true, false, A)]
    [InlineData(false, true, Main)]
    public void ThePlayersSwitchesCount(bool sound, bool music, int heard)
    {
        SettingsData settings = PlayerInventory.Instance.LocalPlayerData.Settings;
        (settings.SoundActivity, settings.MusicActivity) = (sound, music);
        AudioController audio = Start();
        audio.PlayBackgroundMusic(AppScreenType.Main);
        _host.StepFor(0.1f);
        audio.PlayAudioAction(AudioActionType.Back);
        // Sound and music are both asked for, so 11 would mean that a switch was ignored.
        Assert.Equal(heard, Listen());
    }

    [Fact]
    public void ADialogMufflesTheMusicWithoutABang()
    {
        const float HighestStep = 1.8f; // times, in a frame
        AudioController audio = Start();
        LowPassComponent dialog = new();
        List<float> cutoffs = [audio.MusicGroup.LowPass];
        Turn(dialog.Show, 0.1f);
        Turn(dialog.Hide, 0.1f);
        Turn(dialog.Show, 0.4f);
        Assert.Equal(LowPassComponent.MuffledHz, audio.MusicGroup.LowPass);
        Turn(dialog.Hide, 0.1f);
        Turn(dialog.Hide, 0.4f); // closed twice
        Assert.Equal(LowPassComponent.OpenHz, audio.MusicGroup.LowPass);
        // The ratio is taken in both directions, so a drop from 1000 to 500 Hz counts as 2, just
        // like the rise, and would fail. The lower bound of 1.1 makes sure that the filter moved
        // at all.
        Assert.InRange(cutoffs.Zip(cutoffs.Skip(1), static (one, next) => Math.Max(one / next, next / one)).Max(), 1.1f, HighestStep);

        void Turn(Func<Tween> turn, float seconds)
        {
            turn();
            for (int frame = 0; frame < seconds / HeadlessHost.FrameTime; frame++)
            {
                _host.Step();
                cutoffs.Add(audio.MusicGroup.LowPass);
            }
        }
    }

    private AudioController Start()
    {
        AudioController audio = new();
        _host.Stage.Add(audio);
        _host.StepUntil(audio.Setup());
        return audio;
    }

    /// <summary>
    /// Renders one block and reads its last sample. Rounding takes away the float error, so 0.007
    /// comes back as 7; during a fade the number lies between the levels.
    /// </summary>
    private int Listen()
    {
        float[] sound = new float[960];
        _host.Mixer.Fill(sound);
        return (int)MathF.Round(sound[^1] * 1000);
    }

    /// <summary>
    /// Writes half a second of one constant value in a single channel: Main becomes 0.01
    /// throughout.
    /// </summary>
    private void Write(string name, int thousandths)
    {
        string path = Path.Combine(_files, name + ".wav");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, WavWriter.Write([.. Enumerable.Repeat(thousandths / 1000f, Clip.SampleRate / 2)], 1, Clip.SampleRate));
    }

    /// <summary>Strikes equally hard each time.</summary>
    private sealed class EvenTouch() : Random(0)
    {
        /// <summary>
        /// Other kinds of draw still follow seed 0, so they come out the same in each run.
        /// </summary>
        public override float NextSingle() => 0;
    }
}
