/*
 * Sorts animation streams into three kinds; UI is 0, so an unset field means UI.
 */
namespace Norvale.Services.Animation;

public enum AnimationStreamType
{
    UI,
    Game,
    BeforeGame,
}
