using Norvale.Looks;
using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends letters by their <see cref="GameCharacter"/>. A letter in flight belongs to it, above the board.</summary>
public sealed class GameCharactersPool : BaseEntityPool<GameCharactersPool, GameCharacterPoolItem, GameCharactersPoolSettings>
{
    public GameCharactersPool() => Layer = Layers.FlyingLetters;
}
