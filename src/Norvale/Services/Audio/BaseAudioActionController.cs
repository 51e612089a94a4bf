using Kiln;

namespace Norvale.Services.Audio;

/// <summary>One kind of sound: a single clip, which starts over each time.</summary>
public class BaseAudioActionController(AudioActionType audioActionType, SoundSource audioSource)
{
    public AudioActionType AudioActionType { get; } = audioActionType;

    public float FadeDuration { get; init; } = 0.2f;

    protected SoundSource AudioSource { get; } = audioSource;

    /// <param name="index">The variant; negative for any.</param>
    /// <param name="playFromPosition">In samples.</param>
    /// <param name="withFade">Begins silent.</param>
    public virtual void Play(int index, int playFromPosition, bool withFade)
    {
        AudioSource.FadeTo(1, FadeDuration).From(withFade ? 0 : 1);
        AudioSource.Position = Math.Max(playFromPosition, 0);
        AudioSource.Play();
    }

    public virtual void Stop() => AudioSource.Stop();
}
