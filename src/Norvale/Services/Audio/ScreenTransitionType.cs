/*
 * Names the passages between screens; AudioController also uses each name as the track's file name
 * under "Music", so a renamed member needs a renamed track.
 */
namespace Norvale.Services.Audio;

public enum ScreenTransitionType
{
    MainToGame,
    GameToMain,
    LevelComplete,
}
