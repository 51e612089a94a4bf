namespace Norvale.Services.Audio;

/// <param name="TransitionAudioSource">Plays the transition itself.</param>
/// <param name="FadeDuration">How long the screen's music fades.</param>
public sealed record ScreenTransitionInfo(BaseBackgroundAudioController TransitionAudioSource, float FadeDuration);

public enum ScreenTransitionType
{
    MainToGame,
    GameToMain,
    LevelComplete,
}
