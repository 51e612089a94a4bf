/*
 * Wraps the sprite file of a reward, which starts as a default object, not null.
 */
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

public sealed class RewardIconInfo
{
    public SpriteWebFile Icon = new();
}
