using Kiln;

namespace Norvale.Services.Audio;

/// <summary>Plays several tracks in turns, in another order each time the game starts.</summary>
public sealed class GameScreenBackgroundAudioController(SoundSource source, IReadOnlyList<Lazy<Clip>> backgroundClips)
    : BaseBackgroundAudioController(source)
{
    private readonly Lazy<Clip>[] _shuffledBackgroundClips = [.. backgroundClips];
    private int _currentBackgroundClipIndex;

    protected override void OnStart() => Host.Current.Random.Shuffle(_shuffledBackgroundClips);

    protected override void OnFrame(float seconds)
    {
        if (!IsActive || BackgroundAudioSource.IsPlaying || _shuffledBackgroundClips.Length == 0)
        {
            return;
        }
        _currentBackgroundClipIndex = (_currentBackgroundClipIndex + 1) % _shuffledBackgroundClips.Length;
        BackgroundAudioSource.Clip = _shuffledBackgroundClips[_currentBackgroundClipIndex].Value;
        BackgroundAudioSource.Play();
    }
}
