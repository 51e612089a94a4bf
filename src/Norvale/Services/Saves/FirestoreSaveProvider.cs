/*
 * Keeps the player's progress in one Firestore document for the account, at users/ plus its id.
 * Reading, writing and deleting all go through GetSave, which binds anew when the signed-in id
 * differs from the one bound last, so they also work without an earlier call to Initialize. A
 * failure on that path is logged and comes back as null or false, not as an exception.
 */
using Kiln;
using Norvale.Data;
using Norvale.Services.Firestore;

namespace Norvale.Services.Saves;

/// <summary>In the cloud document of the linked account.</summary>
public sealed class FirestoreSaveProvider(FirestoreManagerOriginal manager) : IProgressProvider
{
    private FirestoreSave? _save;
    private string _userId = "";

    public bool IsAuthenticated => manager.IsAccountLinked;

    public bool HasProblemForWrite => !manager.IsAccountLinked;

    private string UserSavePath => "users/" + _userId;

    public Task<bool> Initialize()
    {
        _userId = manager.AuthController.GetUserId;
        // Without an id the path would be a bare users/, which names no account, so nothing is
        // bound and the result is false.
        _save = _userId.Length > 0 ? manager.FirestoreController.Bind<FirestoreSave>(UserSavePath) : null;
        return Task.FromResult(_save is not null);
    }

    public async Task<GameSaveData?> ReadGameProgress()
    {
        try
        {
            return (await (await GetSave()).Read()).GetSaveData();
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

    /// <summary>Follows the account, so that nobody reads or overwrites what another player left.</summary>
    private async Task<FirestoreSave> GetSave()
    {
        if (_userId != manager.AuthController.GetUserId)
        {
            await Initialize();
        }
        // ReadGameProgress and Write call this inside their try blocks, so their callers see null
        // or false.
        return _save ?? throw new InvalidOperationException("Nobody is signed in, so there is no cloud save.");
    }

    private async Task<bool> Write(FirestoreSave save)
    {
        try
        {
            FirestoreSave document = await GetSave();
            // The save passed in was made with new and is bound to no path, so its content goes
            // into the bound document, and that one is saved.
            document.OnDataLoad(save);
            await document.Save();
            return true;
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            return false;
        }
    }
}
