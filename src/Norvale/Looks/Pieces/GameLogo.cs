using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>The game's name. Every screen that has it has it here, so it stands still while they change.</summary>
public sealed class GameLogo : Picture
{
    private static readonly Art Lettering = Texts.Logo("NORVALE");

    public GameLogo() : base(Lettering) => (Anchor, Position) = (Anchor.Top, new Vector2(0, -248));
}
