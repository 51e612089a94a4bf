using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>Offers the game free of ads. After the first time, a sticker on the main screen keeps pointing to it.</summary>
public sealed class NoAdsPromoLogicModule : IGameLogicModule
{
    private readonly NoAdsPromoLogicModuleData _data = new();

    /// <summary>The offer has been shown, or the ads are gone.</summary>
    public event Action? OnNoAdsStatusUpdated;

    public NoAdsPromoSettings Settings => GameSettings.Instance.NoAdsPromoSettings;

    public bool IsDialogAvailable => Settings.Enabled && !PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds;

    public bool IsNoAdsPromoShown => _data.IsNoAdsPromoShown;

    public Task Initialize() => Task.CompletedTask;

    public Task FinalInitialize() => Task.CompletedTask;

    public void OnNoAdsPromoDisabled()
    {
        _data.IsNoAdsPromoShown = true;
        OnNoAdsStatusUpdated?.Invoke();
    }
}
