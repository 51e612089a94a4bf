using Kiln;

namespace Norvale.Services.Audio;

/// <summary>A sound that an animation plays at one of its moments.</summary>
public sealed class AudioActionView(AudioActionType audioActionType) : Trait
{
    public void PlayAudio() => AudioController.Instance.PlayAudioAction(audioActionType);
}
