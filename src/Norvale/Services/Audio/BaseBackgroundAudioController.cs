using Kiln;

namespace Norvale.Services.Audio;

/// <summary>One track of music, faded in and out. Music is long: only what is meant to be heard lies in memory.</summary>
/// <param name="backgroundAudioSource">Plays it.</param>
/// <param name="clip">The path of the track.</param>
public class BaseBackgroundAudioController(SoundSource backgroundAudioSource, string? clip = null) : Node
{
    /// <summary>What plays as soon as it is read, which takes longer than a frame may.</summary>
    private Task<Clip?>? _next;

    /// <summary>The music is meant to be heard.</summary>
    public bool IsActive { get; private set; }

    /// <summary>It is heard, or about to be.</summary>
    protected bool IsPlaying => _next is not null || backgroundAudioSource.IsPlaying;

    public Tween Mute(float fadeDuration)
    {
        IsActive = false;
        return backgroundAudioSource.FadeTo(0, fadeDuration).WhenCompleted(LetGo);
    }

    /// <summary>Starts the track, or another one if it is given, and fades it up from where its volume is.</summary>
    public Tween Play(float fadeDuration, string? otherClip = null)
    {
        IsActive = true;
        return new Sequence().Then(() => Begin(otherClip ?? clip)).Then(backgroundAudioSource.FadeTo(1, fadeDuration));
    }

    /// <summary>A track in place of the one before.</summary>
    protected void Begin(string? path)
    {
        if (path is null || (path == clip && _next is not null))
        {
            return;
        }
        clip = path;
        PackagedFiles files = Host.Current.Packaged;
        _next = Host.Current.Background.Run(() => files.LoadClip(path));
    }

    protected override void OnFrame(float seconds)
    {
        if (_next is { IsCompleted: true } read)
        {
            _next = null;
            backgroundAudioSource.Clip = read.GetAwaiter().GetResult();
            backgroundAudioSource.Play();
        }
    }

    private void LetGo()
    {
        backgroundAudioSource.Stop();
        (backgroundAudioSource.Clip, _next) = (null, null);
    }
}
