/*
 * Keeps music going through a whole list by starting the next track whenever the one before has
 * ended. The base class has no clip at first, so Play only marks the music as active, and the next
 * frame picks the first track.
 */
using Kiln;

namespace Norvale.Services.Audio;

/// <summary>Plays several tracks in turns, in another order each time the game starts.</summary>
public sealed class GameScreenBackgroundAudioController(SoundSource source, IReadOnlyList<string> backgroundClips)
    : BaseBackgroundAudioController(source)
{
    /// <summary>
    /// A copy, because the shuffle works in place and must not reorder the caller's list.
    /// </summary>
    private readonly string[] _shuffledBackgroundClips = [.. backgroundClips];
    private int _currentBackgroundClipIndex;

    protected override void OnStart() => Host.Current.Random.Shuffle(_shuffledBackgroundClips);

    protected override void OnFrame(float seconds)
    {
        // Starts a track that has been read; without this call a track chosen below would never
        // sound.
        base.OnFrame(seconds);
        if (IsActive && !IsPlaying && _shuffledBackgroundClips.Length > 0)
        {
            // Steps before it plays: with three tracks the order is 1, 2, 0, then round again.
            _currentBackgroundClipIndex = (_currentBackgroundClipIndex + 1) % _shuffledBackgroundClips.Length;
            Begin(_shuffledBackgroundClips[_currentBackgroundClipIndex]);
        }
    }
}
