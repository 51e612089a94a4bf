/*
 * Tells a running animation stream from a resting one; Paused is 0, so an unset field means
 * Paused.
 */
namespace Norvale.Services.Animation;

public enum AnimationStreamState
{
    Paused,
    Active,
}
