using Kiln;
using Norvale.Data;
using Norvale.Screens;
using QuenMark.Utils;

namespace Norvale.Services.Audio;

/// <summary>Every sound of the game, and the music of its screens.</summary>
public sealed class AudioController : BaseMonoSerializedSystem<AudioController>
{
    private const float AmbientFade = 0.3f, TransitionFade = 0.5f;

    /// <summary>A skipped animation asks for up to twelve sounds at once. Together they were louder than any fanfare.</summary>
    private const int MostSoundsInFrame = 3;

    private static readonly HashSet<AudioActionType> Clicks =
    [
        AudioActionType.GameplayClick, AudioActionType.ButtonClickDefault, AudioActionType.ButtonClickInDialogs, AudioActionType.ButtonPlayLevelClick,
        AudioActionType.ButtonCloseClickInDialogs, AudioActionType.NavigationPanelClick, AudioActionType.PlayClick, AudioActionType.ShuffleClick,
        AudioActionType.BuyClick, AudioActionType.ChaptersClick, AudioActionType.SpecialOfferClick, AudioActionType.WheelOfFortuneSpinClick,
        AudioActionType.Store, AudioActionType.Close, AudioActionType.Back, AudioActionType.SettingsSwitch, AudioActionType.SettingsDefault,
    ];

    private readonly Lazy<Dictionary<AudioActionType, ActionSound>> _actionSounds;
    private readonly Dictionary<AudioActionType, BaseAudioActionController> _actionAudioSourcesMap = [];
    private readonly HashSet<(AudioActionType, int)> _startedInFrame = [];
    private readonly Dictionary<AppScreenType, BaseBackgroundAudioController> _backgroundAudioSources;
    private readonly Dictionary<ScreenTransitionType, ScreenTransitionInfo> _backgroundTransitions;
    private readonly IReadOnlyList<string> _gameScreenAmbientAudioClips = MusicFiles.FindSeries("Ambient");
    private readonly BaseBackgroundAudioController _gameScreenAmbientAudioController;
    private BaseBackgroundAudioController? _activeBackgroundAudioSource;
    private int _gameScreenAmbientAudioClipsSelectedId;
    private long _frame;

    public AudioController()
    {
        PackagedFiles files = Host.Current.Packaged;
        _actionSounds = new(() => ActionSound.LoadAll(files));
        Task.Run(() => _actionSounds.Value).Forget(); // looks for a hundred files, and is ready when the set-up comes
        _backgroundAudioSources = new()
        {
            [AppScreenType.Main] = new BaseBackgroundAudioController(MakeMusicSource(loops: true), MusicFiles.Find("Main")),
            [AppScreenType.Game] = new GameScreenBackgroundAudioController(MakeMusicSource(loops: false), MusicFiles.FindSeries("Game")),
        };
        _backgroundTransitions = Enum.GetValues<ScreenTransitionType>().ToDictionary(type => type, MakeTransition);
        _gameScreenAmbientAudioController = new BaseBackgroundAudioController(MakeMusicSource(loops: true));
        Add([.. _backgroundAudioSources.Values]);
        Add([.. _backgroundTransitions.Values.Select(static info => info.TransitionAudioSource), _gameScreenAmbientAudioController]);
    }

    /// <summary>The player's two switches set the volumes of these groups.</summary>
    public SoundGroup SoundGroup { get; } = new();

    public SoundGroup MusicGroup { get; } = new();

    /// <summary>How many clicks have been heard.</summary>
    public int ClicksCount { get; private set; }

    public override Task Setup()
    {
        foreach ((AudioActionType action, ActionSound sound) in _actionSounds.Value)
        {
            _actionAudioSourcesMap[action] = sound.Make(action, Host.Current.Mixer.CreateSource(SoundGroup));
        }
        SettingsData settings = PlayerInventory.Instance.LocalPlayerData.Settings;
        SoundGroup.OnOff(settings.SoundActivity);
        MusicGroup.OnOff(settings.MusicActivity);
        return base.Setup();
    }

    /// <summary>A kind without a sound is silent, and so is what comes twice or too late in a frame.</summary>
    /// <param name="audioAction">The kind of sound.</param>
    /// <param name="index">Which variant; negative for any.</param>
    /// <param name="playFromPosition">In samples.</param>
    /// <param name="withFade">Begins softly.</param>
    public void PlayAudioAction(AudioActionType audioAction, int index = -1, int playFromPosition = 0, bool withFade = false)
    {
        if (_actionAudioSourcesMap.TryGetValue(audioAction, out BaseAudioActionController? controller))
        {
            ClicksCount += Clicks.Contains(audioAction) ? 1 : 0;
            if (MayStart(audioAction, index))
            {
                controller.Play(index, playFromPosition, withFade);
            }
        }
    }

    /// <summary>Does what a button does, and plays its click unless that has one of its own.</summary>
    public void PlayClick(AudioActionType audioAction, Action action)
    {
        int before = ClicksCount;
        action();
        if (ClicksCount == before)
        {
            PlayAudioAction(audioAction);
        }
    }

    /// <summary>After some game time.</summary>
    public void PlayAudioActionWithDelay(AudioActionType audioAction, float delay, int index = -1) =>
        Tween.DelayedCall(delay, () => PlayAudioAction(audioAction, index));

    public void StopAudioAction(AudioActionType audioAction) => _actionAudioSourcesMap.GetValueOrDefault(audioAction)?.Stop();

    /// <summary>The transition before has silenced the other screen's music.</summary>
    public void PlayBackgroundMusic(AppScreenType appScreenType)
    {
        BaseBackgroundAudioController controller = _backgroundAudioSources[appScreenType];
        if (controller != _activeBackgroundAudioSource)
        {
            _activeBackgroundAudioSource = controller;
            controller.Play(0);
        }
    }

    /// <summary>Fades the music out under a short piece that leads to the next screen.</summary>
    public void TransitBackgroundMusic(ScreenTransitionType screenTransitionType)
    {
        ScreenTransitionInfo info = _backgroundTransitions[screenTransitionType];
        Sequence transition = new Sequence()
            .Then(_activeBackgroundAudioSource?.Mute(info.FadeDuration))
            .With(info.TransitionAudioSource.Play(0));
        if (_gameScreenAmbientAudioController.IsActive)
        {
            transition.With(_gameScreenAmbientAudioController.Mute(AmbientFade));
        }
        _activeBackgroundAudioSource = null; // silent now: the same screen may come back
    }

    /// <param name="packId">Which ambient sound.</param>
    /// <param name="uniqueId">Counts them from 0 and takes the nearest there is, instead of remembering a pack.</param>
    public void PlayGameScreenAmbientMusic(int packId, bool uniqueId)
    {
        if (!uniqueId)
        {
            _gameScreenAmbientAudioClipsSelectedId = packId;
        }
        int place = uniqueId ? Math.Clamp(packId, 0, Math.Max(0, _gameScreenAmbientAudioClips.Count - 1)) : packId;
        _gameScreenAmbientAudioController.Play(AmbientFade, _gameScreenAmbientAudioClips.ElementAtOrDefault(place));
    }

    public void ContinuePlayMainGameScreenAmbientMusic() => PlayGameScreenAmbientMusic(_gameScreenAmbientAudioClipsSelectedId, uniqueId: false);

    private bool MayStart(AudioActionType audioAction, int index)
    {
        long now = Host.Current.Clock.Frame;
        if (_frame != now)
        {
            _frame = now;
            _startedInFrame.Clear();
        }
        // The fanfare of a finished country comes last, and nobody should miss it.
        bool hasRoom = _startedInFrame.Count < MostSoundsInFrame || audioAction == AudioActionType.DialogChapterCompleteShow;
        return hasRoom && _startedInFrame.Add((audioAction, index));
    }

    private SoundSource MakeMusicSource(bool loops)
    {
        SoundSource source = Host.Current.Mixer.CreateSource(MusicGroup);
        source.Loops = loops;
        return source;
    }

    private ScreenTransitionInfo MakeTransition(ScreenTransitionType type) =>
        new(new BaseBackgroundAudioController(MakeMusicSource(loops: false), MusicFiles.Find(type.ToString())), TransitionFade);
}
