/*
 * Answers for a player without a cloud account: the flags are false, the controllers and the
 * statistic are null, and Initialize does nothing. Signing in reports failure and signing out
 * reports success, both at once.
 */
using QuenMark.Firebase.Auth;
using QuenMark.Firebase.Firestore;
using QuenMark.Utils;

namespace Norvale.Services.Firestore;

/// <summary>The player's cloud account. This build links none.</summary>
public sealed class FirestoreManager : BaseSystem<FirestoreManager>
{
    public bool IsInitialize => false;

    public bool IsAccountLinked => false;

    public IAuthController? AuthController => null;

    public IFirestoreController? FirestoreController => null;

    public FirestoreStatistic? Statistic => null;

    public Task Initialize() => Task.CompletedTask;

    public Task<bool> SignIn() => Task.FromResult(false);

    public Task<bool> SignOut() => Task.FromResult(true);
}
