using Kiln;
using Norvale.Data;
using Norvale.Services.Firestore;

namespace Norvale.Services.Saves;

/// <summary>In the cloud document of the linked account.</summary>
public sealed class FirestoreSaveProvider(FirestoreManagerOriginal manager) : IProgressProvider
{
    private readonly FirestoreSave _save = manager.FirestoreController.Bind<FirestoreSave>("users/" + manager.AuthController.GetUserId);

    public bool IsAuthenticated => manager.IsAccountLinked;

    public bool HasProblemForWrite => !manager.IsAccountLinked;

    public async Task<GameSaveData?> ReadGameProgress()
    {
        try
        {
            return (await _save.Read()).GetSaveData();
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            return null;
        }
    }

    public Task<bool> WriteGameProgress(GameSaveData data) => Write(new FirestoreSave(data));

    /// <summary>The document stays, with nothing in it.</summary>
    public Task<bool> DeleteSaveGame() => Write(new FirestoreSave());

    private async Task<bool> Write(FirestoreSave save)
    {
        try
        {
            _save.OnDataLoad(save);
            await _save.Save();
            return true;
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            return false;
        }
    }
}
