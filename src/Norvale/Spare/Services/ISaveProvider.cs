using Norvale.Data;

namespace Norvale.Services.Saves;

/// <summary>Keeps saves for a game service with an account of its own, and answers through callbacks.</summary>
public interface ISaveProvider
{
    bool Authenticated { get; }

    void Initialize(Action<bool> onComplete);

    Task<bool> SignIn();

    void SignOut();

    /// <param name="onReadComplete">Receives the save.</param>
    /// <param name="onReadConflict">Receives two saves that exclude each other, and is to tell whether the first one holds.</param>
    void ReadSaveGame(Action<GameSaveData> onReadComplete, Action<GameSaveData, GameSaveData, Action<bool>> onReadConflict);

    void WriteSaveGame(GameSaveData data, Action<GameSaveData> onWriteComplete);

    void DeleteSaveGame();
}

/// <summary>Always signed in, and keeps nothing.</summary>
public sealed class MockSaveProvider : ISaveProvider
{
    public bool Authenticated => true;

    public void Initialize(Action<bool> onComplete) => onComplete(true);

    public Task<bool> SignIn() => Task.FromResult(true);

    public void SignOut()
    {
    }

    public void ReadSaveGame(Action<GameSaveData> onReadComplete, Action<GameSaveData, GameSaveData, Action<bool>> onReadConflict) =>
        onReadComplete(new GameSaveData());

    public void WriteSaveGame(GameSaveData data, Action<GameSaveData> onWriteComplete) => onWriteComplete(data);

    public void DeleteSaveGame()
    {
    }
}
