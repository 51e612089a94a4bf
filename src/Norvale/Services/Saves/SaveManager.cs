using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Services.Saves;

/// <summary>The cloud copy of the player's progress. The game has it switched off: it calls the first three operations, and they do nothing.</summary>
public sealed class SaveManager : BaseSystem<SaveManager>
{
    private const float ApplyCloudSaveDelayInSeconds = 2, CloudSaveApplyNotificationDurationInSeconds = 2.3f;

    private bool _isSync;

    /// <summary>The account was linked before there was anything to count it with.</summary>
    private bool _isSyncPending;

    /// <summary>The player has something else now.</summary>
    public event Action? OnSaveApply;

    public event Action<bool>? OnSyncComplete;

    /// <summary>Where the copy lies; nowhere, as long as it is switched off.</summary>
    public IProgressProvider? ProgressProvider { get; init; }

    /// <summary>Nothing may be written over a copy that was never read.</summary>
    public bool HasProblemForWrite => ProgressProvider is null or { HasProblemForWrite: true } || DelayedSave is not null || !_isSync;

    /// <summary>Waits until the player is back at the menu.</summary>
    private static GameSaveData? DelayedSave
    {
        get => DataServices.Local.Has(LocalPrefsKeys.CloudSaveForApply) ? DataServices.Local.GetObject<GameSaveData>(LocalPrefsKeys.CloudSaveForApply) : null;
        set
        {
            if (value is null)
            {
                DataServices.Local.Delete(LocalPrefsKeys.CloudSaveForApply);
            }
            else
            {
                DataServices.Local.SetObject(LocalPrefsKeys.CloudSaveForApply, value);
            }
        }
    }

    /// <summary>Follows the account. Nothing needs it while the cloud copy is switched off.</summary>
    public void Initialize() => PlayerInventory.Instance.LocalPlayerData.Settings.OnSocialSyncChange += OnFirestoreAuthenticateChange;

    /// <summary>True when a cloud copy was read.</summary>
    public Task<bool> ReadProgress() => Task.FromResult(false);

    /// <summary>True when the progress was written.</summary>
    public Task<bool> SaveProgress(bool force) => Task.FromResult(false);

    public void OnSceneChange(AppScreenType screen)
    {
    }

    /// <summary>The one that has come further, over all languages.</summary>
    public static GameSaveData CompareSave(GameSaveData cloud, GameSaveData local) =>
        cloud != GameSaveData.Empty && CountLevels(cloud) > CountLevels(local) ? cloud : local;

    public async Task<bool> ApplyProgress(GameSaveData data)
    {
        if (!ScreensRouter.IsNull && ScreensRouter.Instance.CurrentScreen != AppScreenType.Main)
        {
            DelayedSave = data;
        }
        else
        {
            await SetProgress(data);
        }
        OnSyncComplete?.Invoke(true);
        if (_isSyncPending)
        {
            OnSync(true);
        }
        return true;
    }

    public Task<bool> WriteProgress(bool force) =>
        ProgressProvider is null || (!force && HasProblemForWrite)
            ? Task.FromResult(false)
            : ProgressProvider.WriteGameProgress(GameSaveData.TakeGameDataSnapshot());

    /// <summary>Rewards a linked account, once.</summary>
    public void OnSync(bool success)
    {
        _isSyncPending = !success;
        CloudPlayerData player = PlayerInventory.Instance.CloudPlayerData;
        if (success && ProgressProvider is FirestoreSaveProvider && !player.Flags.IsAccountLinkGiftReceived)
        {
            player.Coins.AddCoins(GameSettings.Instance.SocialSettings.FirestoreSignInReward);
            player.Flags.IsAccountLinkGiftReceived = true;
        }
    }

    private void OnFirestoreAuthenticateChange(bool isAuthenticated) => InitializeProvider(isAuthenticated).Forget();

    private Task InitializeProvider(bool isAuthenticated) =>
        isAuthenticated && ProgressProvider is not null ? ProgressProvider.Initialize() : Task.CompletedTask;

    private static int CountLevels(GameSaveData data) => data.LocaleProgresses.Sum(static progress => progress.UnlockedLevelId);

    private async Task SetProgress(GameSaveData data)
    {
        GameSaveData local = GameSaveData.TakeGameDataSnapshot();
        GameSaveData.ApplyGameDataSnapshot(data);
        DelayedSave = null;
        _isSync = true;
        AnalyticsController.Instance.TrackCloudSaveRestore(local, data);
        await Wait.Seconds(ApplyCloudSaveDelayInSeconds);
        if (!DialogsManager.IsNull)
        {
            DialogsManager.Instance.ShowNotification(
                Extensions.Localization.Localization.Instance.Controller.Get(LocalizationKeys.CloudSaveNotificationProgressRestoredKey),
                CloudSaveApplyNotificationDurationInSeconds);
        }
        OnSaveApply?.Invoke();
    }
}
