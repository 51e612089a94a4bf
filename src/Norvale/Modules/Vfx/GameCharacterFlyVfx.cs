using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>What a letter leaves behind on its way to its cell.</summary>
public sealed class GameCharacterFlyVfx : SimpleVfx
{
    public GameCharacterFlyVfx() : base(VfxType.GameCharacterFly)
    {
        InitPoolSize = 7;
        Add(new Trail
        {
            Color = Theme.White,
            Width = 16,
            EndWidth = 0.3f,
            Lifetime = 0.22f,
            Aging = new Gradient((0, Theme.White.Fade(0.55f)), (1, Theme.Sun.Fade(0))),
        });
    }
}
