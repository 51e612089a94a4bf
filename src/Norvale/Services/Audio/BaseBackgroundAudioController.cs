using Kiln;

namespace Norvale.Services.Audio;

/// <summary>One track of music, faded in and out.</summary>
public class BaseBackgroundAudioController(SoundSource backgroundAudioSource, Lazy<Clip>? clip = null) : Node
{
    private Tween? _fade;

    /// <summary>The music is meant to be heard.</summary>
    public bool IsActive { get; private set; }

    protected SoundSource BackgroundAudioSource { get; } = backgroundAudioSource;

    public Tween Mute(float fadeDuration)
    {
        IsActive = false;
        _fade?.Kill(); // it may still be fading in
        return _fade = BackgroundAudioSource
            .TweenTo(SoundSource.TweenableVolume, 0, fadeDuration)
            .WhenCompleted(BackgroundAudioSource.Stop);
    }

    /// <summary>Starts the track, with another clip if one is given, and fades it up from where its volume is.</summary>
    public Tween Play(float fadeDuration, Clip? otherClip = null)
    {
        IsActive = true;
        _fade?.Kill(); // it would stop what begins now
        BackgroundAudioSource.Clip = otherClip ?? BackgroundAudioSource.Clip ?? clip?.Value;
        return _fade = new Sequence()
            .Then(BackgroundAudioSource.Play)
            .Then(BackgroundAudioSource.TweenTo(SoundSource.TweenableVolume, 1, fadeDuration));
    }
}
