using Norvale.Data;

namespace Norvale.Services.Saves;

/// <summary>Keeps a copy of the player's progress elsewhere.</summary>
public interface IProgressProvider
{
    bool IsAuthenticated { get; }

    /// <summary>Nothing can be written now.</summary>
    bool HasProblemForWrite { get; }

    /// <summary>Finds the copy of the account that is signed in. False when there is none.</summary>
    Task<bool> Initialize();

    /// <summary>Null when it cannot be read.</summary>
    Task<GameSaveData?> ReadGameProgress();

    /// <summary>False when it failed.</summary>
    Task<bool> WriteGameProgress(GameSaveData data);

    Task<bool> DeleteSaveGame();
}
