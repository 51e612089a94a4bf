using Kiln;

namespace Norvale.Services.Audio;

/// <summary>One track of music, faded in and out.</summary>
public class BaseBackgroundAudioController(SoundSource backgroundAudioSource, Lazy<Clip>? clip = null) : Node
{
    /// <summary>The music is meant to be heard.</summary>
    public bool IsActive { get; private set; }

    protected SoundSource BackgroundAudioSource { get; } = backgroundAudioSource;

    public Tween Mute(float fadeDuration)
    {
        IsActive = false;
        return BackgroundAudioSource.FadeTo(0, fadeDuration).WhenCompleted(BackgroundAudioSource.Stop);
    }

    /// <summary>Starts the track, with another clip if one is given, and fades it up from where its volume is.</summary>
    public Tween Play(float fadeDuration, Clip? otherClip = null)
    {
        IsActive = true;
        BackgroundAudioSource.Clip = otherClip ?? BackgroundAudioSource.Clip ?? clip?.Value;
        return new Sequence().Then(BackgroundAudioSource.Play).Then(BackgroundAudioSource.FadeTo(1, fadeDuration));
    }
}
