using Norvale.Looks;
using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends letters by their <see cref="GameCharacter"/>. A letter in flight belongs to it, above the board.</summary>
public sealed class GameCharactersPool : BaseEntityPool<GameCharactersPool, GameCharacterPoolItem, GameCharactersPoolSettings>
{
    public GameCharactersPool() => Layer = Layers.FlyingLetters;
}

public sealed class GameCharactersPoolSettings : BasePoolSettings
{
    /// <summary>Enough for most levels.</summary>
    public GameCharactersPoolSettings()
    {
        CreateCount = 40;
        Items =
        [
            static () => new GameAlphabetCharacterController { InitPoolSize = 7 },
            static () => new CurrentWordCharacterController { InitPoolSize = 7 },
            static () => new CrosswordCharacterController { InitPoolSize = 40 },
            static () => new EmptyCrosswordCharacterController { InitPoolSize = 40 },
        ];
    }

    public override bool AssetFilter(BasePoolItem asset) => asset is GameCharacterPoolItem;
}
