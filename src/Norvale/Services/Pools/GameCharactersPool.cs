using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends letters by their <see cref="GameCharacter"/>.</summary>
public sealed class GameCharactersPool : BaseEntityPool<GameCharactersPool, GameCharacterPoolItem, GameCharactersPoolSettings>;
