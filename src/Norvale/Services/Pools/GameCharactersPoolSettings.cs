/*
 * Configures the pool of letters with factories, their starting sizes and a filter for letter
 * items.
 */
using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class GameCharactersPoolSettings : BasePoolSettings
{
    /// <summary>Enough for most levels.</summary>
    public GameCharactersPoolSettings()
    {
        CreateCount = 40;
        // Each factory makes a new letter per call. The two crossword kinds ask for 40, the
        // alphabet and the current word for 7.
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
