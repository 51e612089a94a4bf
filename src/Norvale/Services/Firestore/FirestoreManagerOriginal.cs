using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using Platform.Cloud;
using QuenMark.Firebase.Auth;
using QuenMark.Firebase.Firestore;
using QuenMark.Utils;

namespace Norvale.Services.Firestore;

public static class FirebaseConst
{
    /// <summary>The game, as the sign-in service knows it. A build that has a cloud sets it before it starts.</summary>
    public static string GoogleWebClientId { get; set; } = "";
}

/// <summary>The cloud account for a build that has a cloud. It answers what <see cref="FirestoreManager"/> answers.</summary>
public sealed class FirestoreManagerOriginal(
    ICloudAuthentication authentication, ISignInService signInService, ICloudDatabase database) : BaseSystem<FirestoreManagerOriginal>
{
    /// <summary>One change of the account at a time.</summary>
    private Task<bool>? _authTask;

    public bool IsInitialize { get; private set; }

    public IAuthController AuthController { get; private set; } = null!;

    public IFirestoreController FirestoreController { get; private set; } = null!;

    public FirestoreStatistic Statistic { get; private set; } = null!;

    /// <summary>Another device can find it.</summary>
    public bool IsAccountLinked => AuthController is { IsAuthenticate: true, IsAnonymous: false };

    public override async Task Setup()
    {
        await base.Setup();
        AuthController = new AuthController(authentication, signInService, FirebaseConst.GoogleWebClientId);
        FirestoreController = new FirestoreController(database);
        Statistic = new FirestoreStatistic(FirestoreController);
    }

    public void Initialize()
    {
        AuthController.OnAuthenticate += OnAuthChange;
        AuthController.OnRevoked += OnRevoked;
        AuthController.Initialize();
        FirestoreController.Initialize();
        Statistic.Initialize();
        IsInitialize = true;
    }

    public Task<bool> SignIn() => Change(() => AuthController.SignIn());

    public Task<bool> SignOut() => Change(() => AuthController.SignOut());

    /// <summary>False when another change is on its way, and when this one fails.</summary>
    private async Task<bool> Change(Func<Task<bool>> change)
    {
        if (!IsInitialize || _authTask is not null)
        {
            return false;
        }
        try
        {
            return await (_authTask = change());
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write($"The cloud account stays as it is: {failure.Message}", LogKind.Warning);
            return false;
        }
        finally
        {
            _authTask = null;
        }
    }

    /// <summary>Nobody stays without an account.</summary>
    private void OnAuthChange(bool isAuthenticate)
    {
        if (!isAuthenticate)
        {
            Change(() => AuthController.SignInAnonymous()).Forget();
        }
        PlayerInventory.Instance.LocalPlayerData.Settings.OnAuthStatusChange(IsAccountLinked);
    }

    private static void OnRevoked()
    {
        DialogsHelper.Notification.Show(LocalizationKeys.NotificationSaveDisableSuccessMessageKey);
        AnalyticsHelper.Firestore.TrackFirestoreSingOut("system");
    }
}
